#include <algorithm>

#include "projectiles/RocketsScript.h"
#include "range.h"

namespace {
struct RocketStage : ShootingRange {
    RocketStage() { helicopter = box("Helic", 12, {0, 100, 1500}, {36, 30, 60}); }
    ObjectRef fire() { return spawn("Bullets/Rocket01_HOMING"); }
    ObjectRef helicopter;
};
}  // namespace

TEST_CASE("A homing rocket finds the helicopter, above it too, and hits it once") {
    RocketStage stage;
    stage.helicopter->setPosition({250, 80, 350});
    Target& helicopter = stage.add<Target>(stage.helicopter);
    const ObjectRef rocket = stage.fire();
    const ObjectRef trail = childNamed(rocket, "Trail");
    stage.run(2.5);
    CHECK(helicopter.hits == 1);
    CHECK(helicopter.damage == 8);
    CHECK_FALSE(rocket);
    CHECK(stage.count("ExplosionFromRocket copy") == 1);
    CHECK(trail);
    stage.run(2);
    CHECK_FALSE(trail);
}

TEST_CASE("Without a helicopter a homing rocket stays where it is") {
    ShootingRange range;
    const ObjectRef rocket = range.spawn("Bullets/Rocket01_HOMING");
    range.run(2);
    CHECK(positionOf(rocket) == Vec3{});
}

TEST_CASE("A rocket that takes a decoy turns away from the helicopter and blows itself up") {
    const struct {
        float at;  // seconds after the start
        bool inTime;
    } cases[] = {{0.5f, true}, {2, false}};  // its steering is over after 1.5 s
    for (const auto& c : cases) {
        CAPTURE(c.at);
        RocketStage stage;
        const ObjectRef rocket = stage.fire();
        stage.run(c.at);
        const ObjectRef decoy = stage.object("decoy", {-2000, 0, 0});
        write(rocket, &RocketsScript::LookAtObj, decoy);
        write(rocket, &RocketsScript::Changet_target, true);
        stage.run(1);
        CHECK((rocket->forward().x < -0.9f) == c.inTime);
        stage.run(1.5);
        CHECK(static_cast<bool>(rocket) != c.inTime);
    }
}

TEST_CASE("The anti-rocket zone throws one decoy at each rocket and is gone after 30 seconds") {
    RocketStage stage;
    const ObjectRef zone = stage.spawn("UNITS/ANTI-ROCKET ZONE", {0, 0, 400});
    const ObjectRef rockets[] = {stage.fire(), stage.fire(), stage.spawn("Bullets/Rocket01_X1")};
    stage.run(1.25);
    CHECK(stage.count("DefSYS_01 copy") == 2);
    for (int i = 0; i < 2; i++) {
        CHECK(read(rockets[i], &RocketsScript::Changet_target));
        CHECK(rockets[i]->layer() == 23);
    }
    CHECK(rockets[2]->layer() == 13);
    const ObjectRef flare = childNamed(childNamed(zone, "DefSYSFake"), "fakeFlare");
    CHECK(read(flare, &ParticleSystem::rate) == 0);
    stage.run(28.5);
    CHECK(zone);
    stage.run(0.5);
    CHECK_FALSE(zone);
}

TEST_CASE("A decoy cloud draws rockets to its flares, which fly off ahead to both sides") {
    RocketStage stage;
    const ObjectRef cloud = stage.spawn("DefSYS_01", {0, 0, 200});
    const ObjectList flares = childrenOf(cloud);
    const ObjectRef rocket = stage.fire();
    stage.run(0.75);
    CHECK(std::count(flares.begin(), flares.end(), read(rocket, &RocketsScript::LookAtObj)) == 1);
    for (const ObjectRef& flare : flares) {
        const Vec3 way = positionOf(flare) - positionOf(cloud);
        CHECK(way.z > 40);
        CHECK(std::abs(way.x) > 25);
    }
    stage.run(9.5);
    CHECK_FALSE(cloud);
}

TEST_CASE("One emitter lays the smoke of all rockets in turn") {
    ShootingRange range;
    const ObjectRef emitter = range.spawn("STAGE/ROCKET SMOKE");
    range.step();
    CHECK(read(emitter, &ParticleSystem::rate) == 0);
    ObjectRef rockets[3];
    for (int i = 0; i < 3; i++) {
        rockets[i] = range.object("rocket", {0, 0, 100.f * i + 100});
        rockets[i]->setTag("rSmoke");
    }
    int visits[3] = {};
    for (int frames = 0; frames < 40; frames++) {
        range.step();
        CHECK(read(emitter, &ParticleSystem::rate) == 40);
        for (int i = 0; i < 3; i++) visits[i] += positionOf(emitter) == positionOf(rockets[i]);
    }
    for (const int count : visits) CHECK(count >= 9);
    for (const ObjectRef& rocket : rockets) destroy(rocket);
    range.run(0.125);
    CHECK(read(emitter, &ParticleSystem::rate) == 0);
}
