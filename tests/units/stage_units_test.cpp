// The ground units of the stages, as they are placed.
#include "battlefield.h"
#include "stage/ActionZone.h"

TEST_CASE("The ground units of stage 1 find all their parts and wait for their zones") {
    Battlefield field;
    const ObjectRef units = field.spawn("STAGE/UNITS 1_1 GROUND");
    field.run(0.2f);
    CHECK(field.world.log.warnings() == nothing);
    CHECK(field.world.log.errors() == nothing);
    CHECK(field.profile.UNITS_TOTAL == 40);  // houses and searchlights don't count
    for (const ObjectRef& unit : childrenOf(units)) {
        CAPTURE(nameOf(unit));
        for (const auto& component : unit->components())
            if (dynamic_cast<HolderBase*>(component.get())) CHECK_FALSE(component->on());
        CHECK(childTagged(unit, "enemy"));  // what the zones look for: the hit box ...
        const ObjectRef marker = childTagged(unit, "spawner", Depth::withDescendants);
        CHECK(parentOf(parentOf(marker)) == unit);  // ... and the marker, two levels below
    }
}

TEST_CASE("A unit that stands in the zones when the stage begins wakes and fights") {
    Battlefield field;
    field.add<ActionZone>("ZONES");
    const ObjectRef tank = field.place("TANK", {0, -150, 300});
    field.run(5);
    CHECK(isComponentOn(tank, "Unit_ForwardMove_Component"));
    CHECK(field.shots() > 0);
}
