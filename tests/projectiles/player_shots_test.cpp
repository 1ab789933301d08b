#include "projectiles/_AirGoundRocketSimple.h"
#include "projectiles/_Bullets.h"
#include "range.h"

TEST_CASE("Every gun bullet hits a thin target once at 30 frames a second, and is gone") {
    for (int gun = 1; gun <= 12; gun++) {
        const std::string name = gun <= 11 ? "G" + std::to_string(gun) + "_BULLET" : "DRONE_BULLET";
        CAPTURE(name);
        ShootingRange range;
        Target& target = range.target(0, {0, 0, 333});
        const ObjectRef bullet = range.spawn(name);
        write(bullet, &GlobalVariables::Damage, 4);
        for (int frames = 0; frames < 15; frames++) range.step(1 / 30.f);
        CHECK(target.hits == 1);
        CHECK(target.damage == 4);
        CHECK_FALSE(bullet);
        CHECK(range.count("ExplosionSmall copy") == 1);
    }
}

TEST_CASE("A gun bullet that hits nothing ends silently") {
    ShootingRange range;
    const ObjectRef bullet = range.spawn("G1_BULLET");
    range.run(0.75);
    CHECK(positionOf(bullet).z == doctest::Approx(900 * 0.75f).epsilon(0.05));
    range.run(0.125);
    CHECK_FALSE(bullet);
    CHECK(range.count("ExplosionSmall copy") == 0);
}

TEST_CASE("A missile hurts through its explosion and leaves its trail in the air") {
    for (int missile = 1; missile <= 7; missile++) {
        CAPTURE(missile);
        ShootingRange range;
        Target& target = range.target(0, {0, 0, 300});
        Target& bystander = range.target(0, {50, 0, 300}, {10, 10, 10});
        const ObjectRef rocket = range.spawn("M" + std::to_string(missile) + "_BULLET");
        write(rocket, &AirGoundRocketSimple::ROCKET_DAMAGE, 10);
        const ObjectRef trail = childNamed(rocket, "Trail");
        for (int frames = 0; frames < 30; frames++) range.step(1 / 30.f);
        CHECK(target.damage == 10);
        CHECK(bystander.damage == 10);
        CHECK_FALSE(rocket);
        CHECK(trail);
        CHECK(range.count("Explosion copy") == 1);
        CHECK(range.emitted("RshootFX") == 1);
        CHECK(range.emitted("smlS") > 20);
        range.run(2);
        CHECK_FALSE(trail);
    }
}

TEST_CASE("A missile without an explosion flies on to the end of its life") {
    ShootingRange range;
    range.target(0, {0, 0, 100});
    const ObjectRef rocket = range.spawn("M1_BULLET");
    write(rocket, &AirGoundRocketSimple::Explosion, "NONE");
    range.run(1.5);
    CHECK(positionOf(rocket).z > 600);
    range.run(0.75);
    CHECK_FALSE(rocket);
}

// A rocket that looks for a target by itself, as a template would have it.
static Bullets& seeker(ShootingRange& range) {
    const ObjectRef rocket = range.box("seeker", 11, {});
    rocket->setActive(false);
    for (const char* part : {"range", "FX", "hide"}) {
        const ObjectRef child = range.object(part, {}, rocket);
        child->setTag(part);
    }
    const ObjectRef reach = childNamed(rocket, "range");
    reach->setLayer(11);
    auto& zone = range.world.add<Collider>(*reach);
    zone.radius = 2;
    zone.trigger = true;
    auto& graph = range.add<Bullets>(rocket);
    graph.IsSelfAiming = graph.IsExplosion = true;
    graph.Speed = 100;
    graph.onAimSpeedMultipl = 3;
    graph.RotateToAim = 0.25f;
    graph.DestroyDelay = 3;
    graph.destroy_Rocket = 1;
    rocket->setActive(true);
    return graph;
}

TEST_CASE("A seeker turns to the first thing within reach if it is an enemy, else it flies on") {
    const struct {
        const char* tag;
        bool aims;
    } cases[] = {{"enemy", true}, {"tree", false}};
    for (const auto& c : cases) {
        CAPTURE(c.tag);
        ShootingRange range;
        range.object("enemy", {0, 0, -900})->setTag("enemy");
        Target& target = range.target(0, {120, 0, 60}, {20, 20, 20});
        target.own()->setTag(c.tag);
        Bullets& rocket = seeker(range);
        range.run(1.5);
        CHECK(rocket.Speed == (c.aims ? 300 : 100));
        CHECK((target.hits > 0) == c.aims);
        CHECK(range.count("Explosion copy") == (c.aims ? 1 : 0));  // no aim found, no fuse either
        range.run(2);
        CHECK(range.count("seeker") == 0);
    }
}

TEST_CASE("A seeker that meets nothing explodes when its fuse has run down") {
    ShootingRange range;
    seeker(range);
    range.run(0.9375);
    CHECK(range.count("Explosion copy") == 0);
    range.run(0.125);
    CHECK(range.count("Explosion copy") == 1);
}
