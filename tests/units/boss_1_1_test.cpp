// The end of stage 1, in the stage itself.
#include "bosses/BossLogic.h"
#include "core/GlobalVariables.h"
#include "core/_PlayerDATA.h"
#include "engine/camera.h"
#include "stage.h"
#include "stage/DEFAULT_FOLOWER.h"

TEST_CASE("The boss of stage 1 comes, fights and falls; with it the stage is won") {
    TestStage stage;
    REQUIRE(stage.world.loadScene("1_1"));
    stage.run(0.5f);
    const auto find = [&](const char* name) { return ObjectRef(stage.world.find(name)); };
    const ObjectRef boss = find("BOSS"), enemy = find("BOSS HELICOPTER"),
                    profile = find("_PlayerDATA"), follower = find("DEFAULT FOLOWER");
    REQUIRE(enemy);
    setPosition(follower, {0, 0, 7300});
    setPosition(find("_PlayerControls"), {0, 0, 6800});
    const int score = read(profile, &PlayerDATA::SCORES);

    stage.run(7);  // the zones reach both, the stage slows down
    CHECK(isComponentOn(boss, "AudioSource"));
    CHECK(read(follower, &DEFAULT_FOLOWER::ScrollSpeed) < 40);
    CHECK(localPositionOf(enemy).z == doctest::Approx(120).epsilon(0.01));
    int rockets = 0, bullets = 0;
    for (int quarters = 0; quarters < 16; quarters++) {
        stage.run(0.25f);
        rockets += find("Rocket01_X1 copy") ? 1 : 0;
        bullets += find("Bullet01_X1RED copy") ? 1 : 0;
    }
    CHECK(rockets > 0);
    CHECK(bullets > 0);
    CHECK_FALSE(read(profile, &PlayerDATA::STAGE_COMPLETE));

    const ObjectRef shot =
        stage.box("shot", layer::playerShots, positionOf(enemy) + Vec3{0, 10, 0}, {1, 1, 1});
    stage.add<GlobalVariables>(shot).Damage = 400;
    stage.run(1.5f);
    CHECK_FALSE(enemy);
    CHECK(read(profile, &PlayerDATA::SCORES) >= score + 4000);
    CHECK(read(boss, &BossLogic::BossDestroed));
    stage.run(3.5f);
    CHECK(find("GameCamera")->component<Camera>()->fieldOfView == 45);
    CHECK(read(profile, &PlayerDATA::STAGE_COMPLETE));
    CHECK(read(follower, &DEFAULT_FOLOWER::ScrollSpeed) > 60);
}
