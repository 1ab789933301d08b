// A kamikaze that comes near is announced before it rushes in.
#include "stage.h"
#include "stage/ActionZone.h"

TEST_CASE("The sign blinks in the player's view, then the kamikaze wakes and the sign goes") {
    TestStage stage;
    const ObjectRef frame = stage.object("_PlayerControls");
    stage.object("Helic", {40, 0, 0});
    const ObjectRef zone = stage.box("ACTIVATION_ZONE", 17, {0, 0, 100}, {500, 500, 50});
    zone->component<Collider>()->trigger = true;
    stage.add<ActionZone>("ZONES");
    const ObjectRef unit = stage.spawn("UNITS/Kamikazy", {0, 0, 700});
    stage.run(0.5f);
    REQUIRE_FALSE(isComponentOn(unit, "Unit_ForwardMove_Component"));

    setPosition(zone, {0, 0, 700});
    stage.run(0.5f);
    const ObjectRef sign = childNamed(frame, "WarningSign copy");
    REQUIRE(sign);
    CHECK(positionOf(unit).x == 40);
    CHECK(positionOf(sign).x == 40);
    CHECK_FALSE(isComponentOn(unit, "Unit_ForwardMove_Component"));
    stage.run(0.6f);
    CHECK(isComponentOn(unit, "Unit_ForwardMove_Component"));
    CHECK_FALSE(sign);
}
