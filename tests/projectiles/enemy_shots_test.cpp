#include "projectiles/_simpleBulet.h"
#include "range.h"

TEST_CASE("Enemy shots hit the helicopter once with their damage and are gone") {
    const struct {
        const char* key;
        int damage;
        const char* explosion;
    } shots[] = {{"Bullets/Bullet01_X1RED", 3, "ExplosionSmall copy"},
                 {"Bullets/Bullet02_X1RED", 5, "ExplosionSmall copy"},
                 {"Bullets/Bullet03_X1RED", 8, "ExplosionSmall copy"},
                 {"BULLETS/Shell01", 3, "ExplosionSmall copy"},
                 {"MG_SHELL", 3, "ExplosionSmall copy"},
                 {"Bullets/Rocket01_X1", 7, "ExplosionFromRocket copy"},
                 {"Bullets/Rocket02_X1", 12, "ExplosionFromRocket copy"},
                 {"Bullets/Rocket03_X1", 18, "ExplosionFromRocket copy"}};
    for (const auto& shot : shots) {
        CAPTURE(shot.key);
        ShootingRange range;
        Target& helicopter = range.target(12, {0, 0, 400});
        helicopter.own()->setName("Helic");
        const ObjectRef fired = range.spawn(shot.key);
        for (int frames = 0; frames < 60; frames++) range.step(1 / 30.f);
        CHECK(helicopter.hits == 1);
        CHECK(helicopter.damage == shot.damage);
        CHECK_FALSE(fired);
        CHECK(range.count(shot.explosion) == 1);
    }
}

TEST_CASE("Enemy shots that reach the end of the play area vanish without an explosion") {
    for (const char* key : {"Bullets/Bullet01_X1RED", "Bullets/Rocket01_X1"}) {
        CAPTURE(key);
        ShootingRange range;
        range.border->setPosition({0, 0, 100});
        range.border->component<Collider>()->size = {200, 200, 10};
        const ObjectRef fired = range.spawn(key);
        range.run(1);
        CHECK_FALSE(fired);
        CHECK(range.count("ExplosionSmall copy") + range.count("ExplosionFromRocket copy") == 0);
    }
}

TEST_CASE("An enemy rocket steers level toward the helicopter, then flies straight on") {
    ShootingRange range;
    const ObjectRef helicopter = range.object("Helic", {800, 80, 600});
    const ObjectRef rocket = range.spawn("Bullets/Rocket01_X1");
    range.run(1.5);
    const Vec3 way = normalized(positionOf(helicopter) - positionOf(rocket));
    CHECK(rocket->forward().x == doctest::Approx(way.x).epsilon(0.1));
    CHECK(rocket->forward().y == doctest::Approx(0));
    range.run(1.25);
    const Vec3 heading = rocket->forward();
    setPosition(helicopter, {0, 0, -3000});
    range.run(1);
    CHECK(distance(rocket->forward(), heading) < 0.001f);
}
