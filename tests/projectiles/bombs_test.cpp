#include "projectiles/AIR_BOMB.h"
#include "projectiles/AIR_BOMB_SIMPLE.h"
#include "projectiles/WATER_BOMB.h"
#include "range.h"

namespace {
struct BombStage : ShootingRange {
    BombStage() { zone = box("DEACTIVATION_ZONE", 25, {0, 0, -9000}); }

    // Something of that damage touches the target for a moment.
    void hit(ObjectRef target, int damage, const char* tag = "", int layer = 11) {
        const ObjectRef shot = box("shot", layer, positionOf(target), {2, 2, 2});
        shot->setTag(tag);
        add<GlobalVariables>(shot).Damage = damage;
        run(0.03125);
        destroy(shot);
        run(0.03125);
    }
    ObjectRef zone;
};
}  // namespace

TEST_CASE("An air bomb sleeps, falls in when woken, and can be shot once it is armed") {
    BombStage stage;
    const ObjectRef bomb = stage.spawn("UNITS/AIR BOMB", {99999, 0, 0});
    const ObjectRef collider = childNamed(bomb, "Hit"), mesh = childNamed(bomb, "Body");
    stage.run(3);
    setPosition(bomb, {10, 0, 2000});  // the turn of its sector has come
    CHECK_FALSE(isComponentOn(bomb, "AIR_BOMB_Component"));
    stage.hit(collider, 9);
    CHECK(bomb);

    switchComponent(bomb, "AIR_BOMB_Component", true);
    sendSignal(*graphOn<AIR_BOMB>(bomb), "AWAKE");
    CHECK(positionOf(bomb) == Vec3{10, 0, 2000});  // from the next frame on it flies
    stage.run(0.0625);
    CHECK(positionOf(bomb).y > 700);
    CHECK(positionOf(bomb).z < 1460);
    stage.run(1.5);
    const int full = stage.value<int>(bomb, "HEALTH");
    stage.hit(collider, 2);  // not armed yet
    stage.hit(bomb, 0, "Player", 12);
    CHECK(stage.value<int>(bomb, "HEALTH") == full);
    stage.run(1.5625);
    const Vec3 place = positionOf(bomb);
    CHECK(std::abs(place.y) <= 50);
    CHECK(place.z == 2000);

    stage.hit(collider, 2);
    CHECK(stage.value<int>(bomb, "HEALTH") == full - 2);
    CHECK(mesh->layer() == layer::hitFlash);
    stage.run(0.0625);
    CHECK(mesh->layer() == layer::normal);
    stage.hit(collider, full - 3);
    CHECK(stage.count("ExplosionBOMB copy") == 0);
    SUBCASE("shot down") { stage.hit(collider, 1); }
    SUBCASE("rammed") { stage.hit(bomb, 0, "Player", 12); }
    CHECK_FALSE(bomb);
    CHECK(stage.count("ExplosionBOMB copy") == 1);
}

TEST_CASE("A simple bomb comes to the helicopter's height in 3 seconds") {
    for (const float height : {300.f, -20.f}) {
        CAPTURE(height);
        BombStage stage;
        const ObjectRef bomb = stage.spawn("UNITS/SIMPLE BOMB", {5, height, 40});
        stage.run(1.53125);
        CHECK(positionOf(bomb).y == doctest::Approx(height / 2).epsilon(0.03));
        stage.run(1.625);
        CHECK(positionOf(bomb) == Vec3{5, 0, 40});
    }
}

TEST_CASE("A simple bomb explodes when shot down or touched, but not where the play area ends") {
    const struct {
        int layer;     // of what touches it: a shot, the helicopter, the border
        float damage;  // in shares of its health
        int explosions;
        bool survives;
    } cases[] = {{11, 0.8f, 0, true}, {11, 1, 1, false}, {12, 0, 1, false}, {25, 0, 0, false}};
    for (const auto& c : cases) {
        CAPTURE(c.layer);
        CAPTURE(c.damage);
        BombStage stage;
        const ObjectRef bomb = stage.spawn("_Units/MINE01");
        stage.run(0.125);
        if (c.layer == 25) {
            stage.zone->setPosition(positionOf(bomb) - Vec3{0, 0, 30});  // from behind
            stage.run(0.0625);
        } else {
            const float full = static_cast<float>(stage.value<int>(bomb, "HEALTH"));
            stage.hit(bomb, static_cast<int>(full * c.damage), "", c.layer);
        }
        CHECK(static_cast<bool>(bomb) == c.survives);
        CHECK(stage.count("ExplosionBOMB copy") == c.explosions);
    }
}

TEST_CASE("Bombs that the player has flown past vanish in silence, in long frames too") {
    for (const char* kind : {"UNITS/SIMPLE BOMB", "UNITS/AIR BOMB"})
        for (const float frame : {1 / 64.f, 0.25f}) {
            CAPTURE(kind);
            CAPTURE(frame);
            BombStage stage;
            const ObjectRef bomb = stage.spawn(kind);
            stage.run(0.125);
            switchComponent(bomb, "AIR_BOMB_Component", true);
            stage.run(2.125);                                   // armed
            stage.spawn("STAGE/_PlayerControls", {0, 0, 200});  // with the walls behind the player
            const ObjectRef walls =
                childNamed(stage.world.find("_PlayerControls copy"), "DEACTIVATION_ZONE");
            walls->component<Body>()->velocity = {0, 0, 65};
            for (int frames = 0; bomb && frames < 640; frames++) stage.step(frame);
            CHECK_FALSE(bomb);
            CHECK(stage.count("ExplosionBOMB copy") == 0);
        }
}

TEST_CASE("A water mine comes up for the escorted ship only, and can then be shot") {
    BombStage stage;
    const ObjectRef mine = stage.spawn("UNITS/WATER MINE");
    const ObjectRef collider = childNamed(mine, "Hit"), zone = childNamed(mine, "show trigger");
    stage.run(0.0625);
    CHECK_FALSE(isActive(collider));
    stage.hit(zone, 0, "", 0);
    CHECK_FALSE(isActive(collider));
    stage.hit(zone, 0, "CARIER", 19);
    CHECK(isActive(collider));
    CHECK_FALSE(isActive(zone));

    SUBCASE("shot") {
        stage.hit(collider, stage.value<int>(mine, "HEALTH") - 1);
        CHECK(mine);
        stage.hit(collider, 1);
    }
    SUBCASE("touched by the ship") { stage.hit(collider, 0, "CARIER", 19); }
    CHECK_FALSE(mine);
    CHECK(stage.count("ExplosionWATERMINE copy") == 1);
}
