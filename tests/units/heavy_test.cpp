// Units with several guns, and the water that swallows what is left of them.
#include "battlefield.h"
#include "bosses/BossLogic.h"
#include "engine/sound/source.h"

TEST_CASE("The guns of a three-gun unit fire in patterns, fall one by one and count one by one") {
    Battlefield field;
    const ObjectRef unit = field.place("3Turrets");
    field.run(0.2f);
    CHECK(field.profile.UNITS_TOTAL == 3);
    CHECK_FALSE(isComponentOn(unit, "Unit_3Guns_Component"));
    field.wake(unit, "Unit_3Guns_Component");
    field.run(3.9f);
    CHECK(field.shots() == 0);
    field.run(0.5f);
    CHECK(field.shots() == 3);  // the middle one
    field.run(1.5f);
    CHECK(field.shots() == 7);  // the outer ones in turn

    const ObjectRef gun = childNamed(unit, "gun1");
    field.hit(gun, 1);
    CHECK(gun->layer() == layer::hitFlash);
    field.run(0.1f);
    CHECK(gun->layer() == layer::normal);
    field.kill(gun);
    field.run(0.1f);
    CHECK_FALSE(gun->active());
    CHECK(hasTag(gun, "hide"));
    CHECK(field.profile.UNITS_KILLED == 1);
    CHECK(childNamed(unit, "gun2")->active());
}

TEST_CASE("Guns that turn while they fire stand as before when the pattern is over") {
    for (const auto& [pattern, shots] :
         {std::pair{"S0", 0}, {"S3", 3}, {"S4", 6}, {"S5", 3}, {"S6", 6}}) {
        CAPTURE(pattern);
        Battlefield field;
        const ObjectRef unit = field.place("3Turrets");
        field.value<std::vector<std::string>>(unit, "SHOOT_ORDER") = {pattern};
        field.value<float>(unit, "FIRST_SHOOT_INTERVAL") = 0;
        field.run(0.2f);
        field.wake(unit, "Unit_3Guns_Component");
        field.run(1.9f);  // and not yet begun again
        CHECK(field.shots() == shots);
        for (const char* gun : {"gun1", "gun2", "gun3"})
            CHECK(anglesOf(childNamed(unit, gun)).y == doctest::Approx(180));
    }
}

TEST_CASE("The guns of a boss leave its list when all have fallen") {
    Battlefield field;
    const ObjectRef boss = field.object("boss"), unit = field.place("3Turrets");
    auto& logic = field.add<BossLogic>(boss);
    switchComponent(boss, "BossLogic_Component", false);
    setParent(unit, boss);
    field.value<bool>(unit, "IS_BOSS_PART") = true;
    logic.BOSS_UNITS = {childNamed(unit, "gun1"), unit, childNamed(unit, "gun2"),
                        childNamed(unit, "gun3")};
    field.run(0.2f);
    field.wake(unit, "Unit_3Guns_Component");
    field.run(4.1f);
    for (const char* gun : {"gun1", "gun2", "gun3"}) field.kill(childNamed(unit, gun));
    field.run(1);
    CHECK(logic.BOSS_UNITS == ObjectList{unit});
}

TEST_CASE("A multi-gun unit drives, fires bursts and is gone with one pickup") {
    Battlefield field;
    const ObjectRef unit = field.place("MULTI-GUN UNIT");
    field.run(2.9f);
    CHECK(field.copies("MG_SHELL") == 0);
    field.run(0.7f);
    CHECK(field.copies("MG_SHELL") == 3);
    CHECK(positionOf(unit).z < 290);
    field.kill(unit);
    field.run(0.2f);
    CHECK_FALSE(unit);
    CHECK(field.copies("Points") == 1);
    CHECK(field.copies("WaterExplosion") == 1);
}

TEST_CASE(
    "As a target a multi-gun unit stands still and silent; one that rams is gone with any hit") {
    for (const char* kind : {"is_Static", "is_Kamikzy"}) {
        CAPTURE(kind);
        Battlefield field;
        const ObjectRef unit = field.place("MULTI-GUN UNIT");
        field.value<bool>(unit, kind) = true;
        field.value<float>(unit, "FX_Delay") = 0.5f;
        const bool rams = field.value<bool>(unit, "is_Kamikzy");
        if (rams) setParent(childTagged(unit, "FX", Depth::withDescendants), unit);
        field.run(4);
        CHECK(field.copies("MG_SHELL") == 0);
        CHECK((positionOf(unit).z < 290) == rams);
        field.hit(unit, 1);
        field.run(0.2f);
        CHECK(!unit == rams);
        CHECK(bool(field.world.find("Smoke")));  // it clears away later
        if (!rams) field.kill(unit);
        field.run(0.2f);
        CHECK_FALSE(unit);
        CHECK(field.copies("Points") == !rams);
        field.run(0.6f);
        CHECK_FALSE(field.world.find("Smoke"));
    }
}

TEST_CASE("A multi-gun unit is removed even when its pickup finds no place") {
    Battlefield field;
    const ObjectRef unit = field.place("MULTI-GUN UNIT", {5000, -150, 300});
    field.run(0.1f);
    field.kill(unit);
    field.run(0.2f);
    CHECK_FALSE(unit);
    CHECK(field.copies("Points") == 0);
}

TEST_CASE("What a sunk boat throws up falls back into the water with a splash") {
    Battlefield field;
    field.place("DEBRIS CATCHER", {0, -178, 0});
    const ObjectRef boat = field.place("GUNBOAT", {0, -150, 100});
    field.run(0.1f);
    field.wake(boat, "Unit_ForwardMove_Component");
    field.kill(boat);
    field.run(0.5f);
    CHECK(field.copies("WaterWave") == 0);
    field.run(1.3f);
    CHECK(field.copies("WaterWave") == 3);
    CHECK_FALSE(field.world.find("Piece 1"));
}
