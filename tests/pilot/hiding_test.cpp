// The player who waits somewhere, as "flights hide" tries it at length.
#include "check.h"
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
