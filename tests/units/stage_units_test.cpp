// The ground units of the stages, as they are placed.
#include "battlefield.h"

TEST_CASE("The ground units of stage 1 find all their parts and wait for their zones") {
    Battlefield field;
    const ObjectRef units = field.spawn("STAGE/UNITS 1_1 GROUND");
    field.run(0.2f);
    CHECK(field.world.log.warnings().empty());
    CHECK(field.world.log.errors().empty());
    CHECK(field.profile.UNITS_TOTAL == 21);  // houses and searchlights don't count
    for (const ObjectRef& unit : childrenOf(units)) {
        CAPTURE(nameOf(unit));
        for (const auto& component : unit->components())
            if (dynamic_cast<HolderBase*>(component.get())) CHECK_FALSE(component->on());
        CHECK(childTagged(unit, "enemy"));  // what the zones look for: the hit box ...
        const ObjectRef marker = childTagged(unit, "spawner", Depth::withDescendants);
        CHECK(parentOf(parentOf(marker)) == unit);  // ... and the marker, two levels below
    }
}
