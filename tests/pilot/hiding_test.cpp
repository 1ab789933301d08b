// The player who waits somewhere, as "flights hide" tries it at length.
#include "check.h"
#include "graph/library.h"
#include "pilot/flight.h"
#include "pilot/hideouts.h"

TEST_CASE("The bosses of stages 2 and 5 come before the gun of whoever waits for them") {
    constexpr float kBeforeTheBoss = 98;  // seconds
    for (const char* scene : {"2_1", "5_1"})
        for (const Hideout& hideout : {kHideouts[3], kHideouts[5], kHideouts[6]}) {
            CAPTURE(scene);
            CAPTURE(hideout.name);
            CHECK(hideIn(scene, hideout, kBeforeTheBoss, true).won);
        }
}

TEST_CASE(
    "No flight lasts longer than five minutes, even for someone in a corner whom nothing hurts") {
    const Hideout& corner = kHideouts[1];
    for (const std::string& scene : stageScenes()) {
        CAPTURE(scene);
        const Wait wait = hideIn(scene, corner, 100, true, 32);
        CHECK(wait.seconds < kLongest);
        CHECK(wait.errors == "");
    }
}

TEST_CASE("Whoever hovers over the towers of a gate leaves them behind") {
    struct {
        const char* scene;
        float beyond;  // the gate
    } const gates[]{{"1_1", 4500}, {"6_1", 4900}, {"9_1", 4600}};
    for (const auto& [scene, beyond] : gates) {
        CAPTURE(scene);
        Flight flight(scene, Pilot::careful, 1, 8);
        const ObjectRef frame = flight.world.find("_PlayerControls");
        flight.playUntil([&] { return flight.controls()->StartCheksDone; }, 60);
        flight.controls()->BLOCK_DAMAGE = true;
        flight.playUntil([] { return false; }, 45);
        flight.hide(kHideouts[0].place);
        CHECK(flight.playUntil([&] { return positionOf(frame).z > beyond; }, 75));
    }
}
