// The bar for a whole boss.
#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "stage.h"

TEST_CASE("One bar tells what is left of all parts of a boss") {
    TestStage stage;
    const ObjectRef gauge = stage.spawn("STAGE/BOSS GAUGE", {});
    const ObjectRef boss = stage.object("boss");
    ObjectList parts;
    for (int i = 0; i < 2; i++) {
        parts.push_back(stage.spawn("UNITS/BOSS PART", {}));
        setParent(parts.back(), boss);
        stage.value<int>(parts.back(), "Health") = 100;
    }
    stage.value<ObjectList>(gauge, "PARTS") = {boss};
    const ObjectRef bar = childNamed(gauge, "Bar"), fill = childNamed(bar, "Fill");
    stage.run(0.5f);
    CHECK_FALSE(isActive(bar));  // nothing has hit it yet

    stage.value<int>(parts[0], "Health") = 50;
    stage.run(0.2f);
    CHECK(isActive(bar));
    CHECK(fill->localScale().x == doctest::Approx(0.75));

    destroy(parts[0]);
    stage.run(0.2f);
    CHECK(fill->localScale().x == doctest::Approx(0.5));
    destroy(parts[1]);
    stage.run(0.2f);
    CHECK_FALSE(isActive(bar));
}

TEST_CASE("The bar of a boss and a mission notice stand side by side") {
    TestStage stage;
    const ObjectRef display = stage.spawn("STAGE/Camera3dGUI", {});
    const ObjectRef top = childNamed(display, "TOP");
    const ObjectRef gauge = stage.spawn("STAGE/BOSS GAUGE", {});
    const Vec3 place = gauge->position();
    setParent(gauge, childNamed(top, "RIGHT"));
    setLocalPosition(gauge, place);
    const ObjectRef notice = stage.spawn("Missions/AA/AA_COMPLETED", {});
    setParent(notice, childNamed(childNamed(top, "LEFT"), "MISSION NOTICES"));
    setLocalPosition(notice, {});
    stage.run(1);
    const ObjectRef bar = childNamed(gauge, "Bar"), row = childNamed(notice, "ROW");
    CHECK(positionOf(row).x + read(row, &Sprite::size).x / 2 <
          positionOf(bar).x - read(bar, &Sprite::size).x / 2);
}

TEST_CASE("Guns that outlive their boss leave no bar behind") {
    TestStage stage;
    auto& profile = stage.add<PlayerDATA>("_PlayerDATA");
    const ObjectRef gauge = stage.spawn("STAGE/BOSS GAUGE", {});
    const ObjectRef gun = stage.spawn("UNITS/BOSS PART", {});
    stage.value<ObjectList>(gauge, "PARTS") = {gun};
    stage.run(0.2f);
    stage.value<int>(gun, "Health") -= 1;
    stage.run(0.2f);
    REQUIRE(isActive(childNamed(gauge, "Bar")));
    profile.outcome.say(OutcomeRecord::won);
    stage.run(0.2f);
    CHECK_FALSE(isActive(childNamed(gauge, "Bar")));
}

TEST_CASE("Of the parts of a boss only the one under fire shows its own bar") {
    TestStage stage;
    const ObjectRef gauge = stage.spawn("STAGE/BOSS GAUGE", {}), boss = stage.object("boss");
    ObjectList parts, bars;
    for (int i = 0; i < 2; i++) {
        parts.push_back(stage.spawn("UNITS/BOSS CONTAINER", {}));
        setParent(parts.back(), boss);
        bars.push_back(childNamed(parts.back(), "Bar"));
    }
    stage.value<ObjectList>(gauge, "PARTS") = {boss};
    stage.run(0.5f);
    const Vec3 size = scaleOf(bars[0]);
    const auto shoot = [&](int part) {
        stage.value<int>(parts[part], "Health") -= 10;
        stage.run(0.2f);
    };
    shoot(0);
    CHECK(scaleOf(bars[0]) == size);
    CHECK(scaleOf(bars[1]) == Vec3{});
    shoot(1);
    CHECK(scaleOf(bars[1]) == Vec3{});  // the first is still busy
    stage.run(1);
    shoot(1);
    CHECK(scaleOf(bars[0]) == Vec3{});
    CHECK(scaleOf(bars[1]) == size);
    destroy(parts[1]);
    shoot(0);
    CHECK(scaleOf(bars[0]) == size);
}
