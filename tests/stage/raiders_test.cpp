// Ships that hook on to a freighter, and let go of it again.
#include "stage.h"

TEST_CASE("a raider that has lost its guns burns; one that sails away leaves no fire behind") {
    for (const bool beaten : {true, false}) {
        CAPTURE(beaten);
        TestStage stage;
        const ObjectRef raid = stage.spawn("RAIDERS/Raid");
        const ObjectRef ship = childNamed(raid, "Ship"), fires = childNamed(raid, "Fires");
        switchOn(ship);
        stage.run(10);
        CHECK_FALSE(isActive(fires));
        for (const char* gun : {"Bow gun", "Hook gun", "Stern gun"})
            if (beaten) destroy(childNamed(ship, gun, Depth::withDescendants));
        stage.run(beaten ? 1 : 14);
        CHECK(isActive(fires) == beaten);
        CHECK(static_cast<bool>(ship) == beaten);
    }
}
