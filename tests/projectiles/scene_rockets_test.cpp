#include <algorithm>

#include "projectiles/COLLISION_DETECTION.h"
#include "range.h"

TEST_CASE("A ground rocket waits for the event of its name and flies at the player") {
    ShootingRange range;
    Target& helicopter = range.target(12, {0, 150, -250}, {60, 60, 60});
    helicopter.own()->setTag("Player");
    helicopter.own()->setName("Helic");
    const ObjectRef rocket = range.spawn("UNITS/GROUND ROCKET", {0, -100, 0});
    rocket->setName("spawn");
    range.step();
    CHECK_FALSE(isComponentOn(rocket, "GroundAirRocket_Component"));
    switchComponent(rocket, "GroundAirRocket_Component", true);
    sendUpwards(rocket, "Spawn");
    range.run(0.5);
    CHECK(positionOf(rocket) == Vec3{0, -100, 0});
    sendUpwards(rocket, "spawn");
    range.run(2);
    CHECK(helicopter.hits == 1);
    CHECK(helicopter.damage == 10);
    CHECK(positionOf(rocket) == Vec3{});
    CHECK(range.count("Explosion copy") == 1);
}

TEST_CASE("At each wire that the helicopter crosses a battery sends up a rocket") {
    ShootingRange range;
    const ObjectRef helicopter = range.box("Helic", 12, {0, 150, -800}, {36, 30, 60});
    helicopter->setTag("Player");
    const ObjectRef battery = range.spawn("STAGE/ROCKET BATTERY", {});
    const ObjectList rockets = childrenOf(childNamed(battery, "_RestPoint"));
    REQUIRE(rockets.size() == 2);
    range.step();
    for (const ObjectRef& rocket : rockets)
        switchComponent(rocket, "GroundAirRocket_Component", true);
    const auto inTheAir = [&] {
        return std::ranges::count_if(rockets, [&](ObjectRef rocket) {
            return parentOf(rocket) == range.world.find("_ActivatedUnits");
        });
    };
    int crossed = 0;
    for (const float z : {-600.f, -400.f, -330.f}) {
        CAPTURE(z);
        helicopter->setPosition({0, 150, z});
        range.run(0.1f);
        CHECK(inTheAir() == crossed++);
    }
}

TEST_CASE("A plain missile ends switched off, with a spark where it hit") {
    const struct {
        const char* tag;
        int sparks;
    } cases[] = {{"Player", 1}, {"deactivate", 0}};
    for (const auto& c : cases) {
        CAPTURE(c.tag);
        ShootingRange range;
        Target& target = range.target(12, {0, 0, 200});
        target.own()->setTag(c.tag);
        const ObjectRef missile = range.spawn("Bullets/Missile_SIMPLE");
        for (int frames = 0; frames < 45; frames++) range.step(1 / 30.f);
        CHECK(target.hits == 1);
        CHECK(missile);
        CHECK_FALSE(isActive(missile));
        CHECK(range.emitted("impFX") == c.sparks);
        CHECK(range.emitted("smlS") > 20);
    }
}

TEST_CASE("A rocket that something else moves explodes at its first contact") {
    const struct {
        const char* tag;
        bool ignoresBorder;
        int explosions;
        bool survives;
    } cases[] = {{"Player", false, 1, false},
                 {"deactivate", false, 0, false},
                 {"deactivate", true, 0, true}};
    for (const auto& c : cases) {
        CAPTURE(c.tag);
        ShootingRange range;
        const ObjectRef early = range.object("early");
        range.add<COLLISION_DETECTION>(early).DestroyDelay = 0.25f;
        range.step();  // rockets that come later have no life time
        range.target(12, {0, 0, 100}).own()->setTag(c.tag);
        const ObjectRef rocket = range.box("rocket", 13, {});
        range.add<COLLISION_DETECTION>(rocket).ignoreDeactivation = c.ignoresBorder;
        const ObjectRef trail = range.object("trail", {}, range.object("tail", {}, rocket));
        trail->setTag("FX");
        rocket->component<Body>()->velocity = {0, 0, 300};
        range.run(0.5);
        CHECK_FALSE(early);
        CHECK(range.count("ExplosionFromRocket copy") == c.explosions);
        CHECK(static_cast<bool>(rocket) == c.survives);
        CHECK(static_cast<bool>(trail) == (c.survives || c.explosions));
        range.run(2);
        CHECK(static_cast<bool>(trail) == c.survives);
    }
}
