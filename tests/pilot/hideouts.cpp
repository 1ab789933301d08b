#include "pilot/hideouts.h"

#include "graph/library.h"
#include "pilot/flight.h"

Wait hideIn(const std::string& scene, const Hideout& hideout, float from, bool sturdy,
            int framesPerSecond) {
    Flight flight(scene, Pilot::careful, 1, framesPerSecond / 8, framesPerSecond);
    PlayerControls* controls = flight.controls();
    flight.playUntil([&] { return controls->StartCheksDone; }, 60);
    const double begun = flight.world.clock.time();
    const auto ended = [&] {
        return flight.resultsCamera() || (!flight.won() && controls->PlayerDestroyed);
    };
    if (sturdy) controls->BLOCK_DAMAGE = true;
    flight.playUntil(ended, from);
    flight.hide(hideout.place);
    flight.playUntil(ended, kEndless - from);
    Wait wait{flight.world.clock.time() - begun,
              flight.won(),
              positionOf(flight.world.find("_PlayerControls")).z,
              {}};
    for (const std::string& error : flight.world.log.errors()) wait.errors += "    " + error + "\n";
    return wait;
}
