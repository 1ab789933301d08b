// Buildings, searchlights and hiding turrets, from their templates.
#include "battlefield.h"
#include "units/turrets/Unit_Building.h"
#include "units/turrets/Unit_Projector.h"
#include "units/turrets/Unit_TURRETHIDED.h"

TEST_CASE("A house takes no harm before its zone wakes it; then it becomes a ruin") {
    Battlefield field;
    const ObjectRef house = field.place("HOUSE");
    const ObjectRef ruin = childNamed(house, "Ruin");
    field.run(0.1f);
    field.kill(house);
    REQUIRE(house);

    field.signal<Unit_Building>(house, "A");
    field.wound(house, 0.4f);
    CHECK(house->layer() == layer::hitFlash);
    CHECK(childNamed(house, "UnitHP copy")->layer() == layer::interface);
    field.run(0.1f);
    CHECK(house->layer() == layer::building);
    field.kill(house);
    field.run(0.1f);
    CHECK_FALSE(house);
    CHECK(positionOf(ruin).y == doctest::Approx(-150));
    CHECK(field.count("Points copy") == 8);
    CHECK(field.explosions() == 1);
    CHECK(field.profile.UNITS_TOTAL == 0);
}

TEST_CASE("A searchlight follows the helicopter within 1200 units, its beam lagging behind") {
    Battlefield field;
    auto& light = field.enter<Unit_Projector>("SEARCHLIGHT");
    const ObjectRef own = light.own(), spot = childNamed(own, "AimSpot"),
                    lamp = childNamed(own, "Prog");
    CHECK(positionOf(spot).y == doctest::Approx(0));
    const float far = distanceBetween(spot, field.helicopter());
    field.run(1);
    const float near = distanceBetween(spot, field.helicopter());
    CHECK(near < far * 0.45f);
    CHECK(near > far * 0.25f);
    CHECK(dot(lamp->forward(), normalized(positionOf(spot) - positionOf(lamp))) > 0.999f);

    setPosition(field.helicopter(), positionOf(own) + Vec3{0, 0, 1300});
    field.run(0.1f);
    const Vec3 before = anglesOf(lamp), place = positionOf(spot);
    field.run(1);
    CHECK(anglesOf(lamp).x == doctest::Approx(before.x));
    CHECK(length(positionOf(spot) - place) > 50);  // it glides on to where the player was last seen

    field.kill(own);
    field.run(0.1f);
    CHECK_FALSE(own);
    CHECK(field.count("Points copy") == 1);
    CHECK(field.explosions() == 1);
}

TEST_CASE("A hiding turret rises, fires its burst and sinks to load; below it can't be hit") {
    Battlefield field;
    auto& turret = field.enter<Unit_TURRETHIDED>("HIDING TURRET");
    const ObjectRef own = turret.own(), body = childNamed(own, "Body");
    const auto height = [&] { return localPositionOf(body).y; };
    const auto shots = [&] { return field.count("Bullet01_X1RED copy"); };
    const int full = turret.Health;
    CHECK(height() == doctest::Approx(-60));
    field.run(2.9f);
    CHECK(height() == doctest::Approx(-60));
    field.run(1.2f);
    CHECK(height() == doctest::Approx(0));
    CHECK(shots() >= 1);
    field.run(0.5f);
    CHECK(shots() == 3);
    field.wound(own, 0.2f);
    const int left = turret.Health;
    CHECK(left < full);

    field.run(2.4f);
    CHECK(height() == doctest::Approx(-60));
    field.wound(own, 0.2f);
    CHECK(turret.Health == left);
    field.run(2.2f);  // 3 s after it began to sink it comes up again
    CHECK(height() > -60);

    field.kill(own);
    field.run(0.1f);
    CHECK_FALSE(own);
    CHECK(field.profile.SCORES == full);
}

TEST_CASE("All shots of a burst fly where the gun pointed at the first") {
    for (const bool held : {true, false}) {
        Battlefield field;
        const ObjectRef place = field.place("HIDING TURRET");
        auto& turret = *graphOn<Unit_TURRETHIDED>(place);
        turret.CANCEL_LOOK = held;
        turret.FIRSTSHOW_DELAY = 0;
        turret.BulletsDelay = 0.3f;
        field.run(0.1f);
        field.signal<Unit_TURRETHIDED>(place, "A");
        for (int i = 0; i < 50 && field.count("Bullet01_X1RED copy") < 1; i++) field.run(0.05f);
        setPosition(field.helicopter(), {150, 0, 0});
        field.run(0.8f);
        const auto shots = field.world.findAll("Bullet01_X1RED copy");
        REQUIRE(shots.size() == 3);
        const float turned = std::abs(anglesOf(shots[0]).y - anglesOf(shots[2]).y);
        CHECK((turned < 2.5f) == held);
    }
}

TEST_CASE("A turret called off while it is up sinks and is gone without a score") {
    Battlefield field;
    auto& turret = field.enter<Unit_TURRETHIDED>("HIDING TURRET");
    const ObjectRef own = turret.own();
    field.run(4.3f);
    field.signal<Unit_TURRETHIDED>(own, "SA");
    field.run(0.2f);
    CHECK(own);
    field.run(0.2f);
    CHECK_FALSE(own);
    CHECK(field.profile.UNITS_KILLED == 0);
}
