// What a player would shake his head at: each stage is flown from its first frame to the results.

#include "check.h"
#include "pilot/flight.h"
#include "watch/gunners.h"

TEST_CASE("Every enemy gun that is seen for 3 seconds fires") {
    for (const std::string& scene : stageScenes()) {
        CAPTURE(scene);
        Flight flight(scene, Pilot::careful, 1, 8);
        flight.controls()->BLOCK_DAMAGE = true;
        Gunners gunners(flight.world);
        flight.playUntil([&] { return gunners.look(), bool(flight.resultsCamera()); }, 400);
        CHECK(gunners.silent() == nothing);
    }
}
