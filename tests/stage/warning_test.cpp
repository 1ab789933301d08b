// Who rushes in or doesn't come from ahead is announced.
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

TEST_CASE("An ambush is announced for two seconds, then its units come") {
    TestStage stage;
    const ObjectRef frame = stage.object("_PlayerControls");
    const ObjectRef helicopter = stage.object("Helic");
    const ObjectRef zone = stage.box("ACTIVATION_ZONE", 17, {0, 0, 300}, {500, 500, 50});
    zone->component<Collider>()->trigger = true;
    stage.add<ActionZone>("ZONES");
    const ObjectRef ambush = stage.spawn("FORMATIONS/JETS FROM BEHIND");
    const ObjectRef jet = childNamed(childNamed(ambush, "Units"), "JET 1");
    REQUIRE(jet);
    stage.run(1);
    CHECK_FALSE(childNamed(frame, "Warning"));

    setPosition(zone, {0, 0, 680});
    stage.run(1.5f);
    CHECK(childNamed(frame, "Warning"));
    CHECK_FALSE(isActive(jet));
    stage.run(1);
    CHECK_FALSE(childNamed(frame, "Warning"));
    REQUIRE(isActive(jet));
    const ObjectRef body = childNamed(jet, "Model");
    CHECK(positionOf(body).z < positionOf(helicopter).z);
    stage.run(3);
    CHECK(positionOf(body).z > positionOf(helicopter).z);
}
