// Several shots can reach a unit in one step. It still dies once.
#include "battlefield.h"
#include "units/air/Unit_Air.h"
#include "units/turrets/Unit_Building.h"
#include "units/turrets/Unit_Projector.h"

namespace {
struct Volley : Battlefield {
    template <class Unit>
    void strike(std::string_view recipe, float frame) {
        const ObjectRef unit = enter<Unit>(recipe).own();
        const ObjectRef target = read(unit, &Unit::UnitCollider);
        REQUIRE(target);
        for (int i = 0; i < 3; i++) {
            const ObjectRef shot =
                box("shot", layer::playerShots, positionOf(target) + Vec3{0, 1.f * i, 0});
            add<GlobalVariables>(shot).Damage = 1000;
        }
        step();
        step(frame);
        run(1);
        CHECK_FALSE(unit);
    }
};
}  // namespace

TEST_CASE("Three deadly shots in one step count as one kill") {
    SUBCASE("a searchlight drops what it owes once") {
        Volley field;
        field.strike<Unit_Projector>("SEARCHLIGHT", 0.01f);
        CHECK(field.count("Points copy") == 1);
        CHECK(field.explosions() == 1);
    }
    SUBCASE("a house falls once") {
        Volley field;
        field.strike<Unit_Building>("HOUSE", 0.01f);
        CHECK(field.explosions() == 1);
    }
    SUBCASE("a jet earns its score once, in a long frame too") {
        for (const float frame : {0.01f, 0.3f}) {
            CAPTURE(frame);
            Volley field;
            field.strike<Unit_Air>("JET", frame);
            CHECK(field.profile.UNITS_KILLED == 1);
            CHECK(field.explosions() == 1);
        }
    }
}
