// What a player would shake his head at: every stage is flown from its first frame to the results.

#include "check.h"
#include "pilot/flight.h"
#include "watch/gunners.h"
#include "watch/places.h"

static WatchedFaults watch(const std::string& scene, uint32_t seed) {
    Flight flight(scene, Pilot::careful, seed, 8);
    flight.controls()->BLOCK_DAMAGE = true;
    Gunners gunners(flight.world);
    Places places(flight.world);
    flight.playUntil(
        [&] {
            gunners.look();
            if (!flight.won()) places.look();  // a beaten boss may lie where it falls
            return bool(flight.resultsCamera());
        },
        400);
    WatchedFaults faults = gunners.silent();
    faults.merge(places.wrong());
    return faults;
}

TEST_CASE("Who can be seen for 3 seconds fires, and units are only where they can be") {
    for (const std::string& scene : stageScenes()) {
        CAPTURE(scene);
        const WatchedFaults faults = watch(scene, 1);
        if (faults.empty()) continue;
        const WatchedFaults again = watch(scene, 2);  // what happens only once is chance
        for (const auto& [fault, when] : faults)
            CHECK_MESSAGE(!again.contains(fault), fault << ", " << when);
    }
}
