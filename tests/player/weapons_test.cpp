#include <algorithm>

#include "core/GlobalVariables.h"
#include "engine/sound/source.h"
#include "player/player_stage.h"
#include "projectiles/_AirGoundRocketSimple.h"

namespace {

// All that is in the stage by now of that name, spent bullets included.
ObjectList shots(PlayerStage& stage, std::string_view name) {
    ObjectList found;
    stage.world.eachObject([&](SceneObject& object) {
        if (object.name() == name) found.emplace_back(object);
    });
    return found;
}

}  // namespace

TEST_CASE("the gun fires at what the helicopter faces, and only then") {
    PlayerStage stage;
    stage.beginPlay();
    stage.run(0.5f);
    CHECK(shots(stage, "G1_BULLET copy") == nothing);
    CHECK_FALSE(stage.controls->Aim);

    const ObjectRef enemy = stage.target({0, 0, 300});
    stage.run(0.6f);
    CHECK(stage.controls->Aim == enemy);
    const auto bullets = shots(stage, "G1_BULLET copy");
    CHECK(bullets.size() >= 5);  // one every 0.1 s
    CHECK(bullets.size() <= 6);
    CHECK(bullets.back()->forward().z > 0.99f);
    CHECK(shots(stage, "M1_BULLET copy") == nothing);  // nothing on the ground
}

TEST_CASE("the gun keeps its rate at every frame rate, so each upgrade is felt") {
    for (const float interval : {0.1f, 0.085f, 0.07f, 0.057f})
        for (const float frame : {1 / 10.f, 1 / 32.f, 1 / 64.f, 1 / 128.f}) {
            PlayerStage stage;
            stage.world.preferences().set("G_SHOOT_INTERVAL", interval);
            stage.beginPlay();
            stage.target({0, 0, 300});
            const auto& played = stage.world.shared<Sounds>().played();
            const auto fired = [&] {
                return std::ranges::count_if(
                    played, [](const auto& sound) { return contains(sound.clip, "gun_30"); });
            };
            for (float seconds = 0; seconds < 3; seconds += frame) stage.step(frame);
            INFO("interval ", interval, ", frame ", frame);
            CHECK(std::abs(static_cast<float>(fired()) - 3 / interval) < 3);
        }
}

TEST_CASE("damage of shots is that of the weapon times the boost, half to even") {
    struct Case {
        int damage;
        float boost;
        int shot;
    };
    for (const auto& [damage, boost, shot] : {Case{5, 2, 10}, {3, 1.5f, 4}, {5, 1.5f, 8}}) {
        PlayerStage stage;
        stage.world.preferences().set("G_DAMAGE", damage);
        stage.world.preferences().set("M_DAMAGE", damage);
        stage.beginPlay();
        stage.controls->DAMAGE_MULTIPLIER = boost;
        stage.target({0, -150, 200});
        stage.run(0.3f);
        CHECK(read(shots(stage, "G1_BULLET copy").at(0), &GlobalVariables::Damage) == shot);
        CHECK(read(shots(stage, "M1_BULLET copy").at(0), &AirGoundRocketSimple::ROCKET_DAMAGE) ==
              shot);
    }
}

TEST_CASE("missiles fly in salvos of two, a second apart, at targets on the ground") {
    PlayerStage stage;
    stage.beginPlay();
    stage.run(0.5f);
    stage.target({0, -150, 480});  // only the far ray finds it
    std::vector<float> times;
    const auto& played = stage.world.shared<Sounds>().played();
    const double start = stage.world.clock.realTime();
    stage.run(2.75f);
    for (const auto& sound : played)
        if (sound.clip == "miss_big" && sound.time >= start)
            times.push_back(static_cast<float>(sound.time - start));
    REQUIRE(times.size() == 6);
    const float first = times[0];
    for (size_t i = 0; i < times.size(); i++) {
        const float expected[] = {0, 0.1f, 1.2f, 1.3f, 2.4f, 2.5f};
        CHECK(std::abs(times[i] - first - expected[i]) < 0.1f);
    }
}

TEST_CASE("missiles fly as often on a slow phone") {
    for (const float frame : {1 / 20.f, 1 / 64.f}) {
        PlayerStage stage;
        stage.beginPlay();
        stage.target({0, -150, 300});
        const auto& played = stage.world.shared<Sounds>().played();
        const auto launched = [&] {
            return std::ranges::count_if(
                played, [](const auto& sound) { return sound.clip == "miss_big"; });
        };
        const auto before = launched();
        for (float seconds = 0; seconds < 12; seconds += frame) stage.step(frame);
        INFO("frame ", frame);
        CHECK(std::abs(static_cast<float>(launched() - before) - 20) < 2);  // two every 1.2 s
    }
}

TEST_CASE("no weapon fires while the helicopter is steered into the top of the screen") {
    for (const int height : {1920, 960}) {  // the window may be resized during play
        PlayerStage stage;
        stage.beginPlay();
        stage.setScreen(height * 9 / 16, height);
        const auto row = [&](float share) {
            return Vec2{static_cast<float>(height) * 0.28f, static_cast<float>(height) * share};
        };
        stage.press(row(0.88f));
        stage.run(2);
        stage.target({0, 0, 200});
        stage.run(1.5f);
        CHECK(shots(stage, "G1_BULLET copy") == nothing);
        stage.moveTo(row(0.47f));
        stage.run(2);
        stage.target({0, 0, 200});
        stage.run(0.25f);
        CHECK_FALSE(shots(stage, "G1_BULLET copy").empty());
    }
}

TEST_CASE("weapons come back when the helicopter died at the top of the screen") {
    PlayerStage stage;
    stage.beginPlay();
    stage.press({540, 1700});
    stage.run(2.5f);
    stage.hit(1000);
    stage.release();
    stage.run(3);
    setLocalPosition(stage.world.find("HelicMovePos"), {0, 0, -100});
    sendSignal(*stage.controls, "REVIVED");
    stage.run(2);
    stage.target({0, -150, 200});
    stage.run(0.75f);
    CHECK(shots(stage, "G1_BULLET copy").size() > 3);
    CHECK(shots(stage, "M1_BULLET copy").size() == 2);
}

TEST_CASE("each weapon has its own sound") {
    struct Case {
        const char *gun, *missile, *gunSound, *missileSound;
    };
    for (const auto& [gun, missile, gunSound, missileSound] :
         {Case{"G1", "M1_BULLET", "gun_30", "miss_big"},
          {"G7", "M3_BULLET", "mg_", "miss_small"},
          {"G11", "M7_BULLET", "gun_45", "miss_huge"},
          {"G99", "M99_BULLET", "gun_30", "miss_big"}}) {  // no longer in the game
        PlayerStage stage;
        stage.world.preferences().set("equipedG", gun);
        stage.world.preferences().set("M_VISUAL_PREFAB", missile);
        stage.beginPlay();
        stage.target({0, -150, 200});
        stage.run(0.25f);
        bool gunHeard = false, missileHeard = false;
        for (const auto& sound : stage.world.shared<Sounds>().played()) {
            if (contains(sound.clip, gunSound)) gunHeard = true;
            if (sound.clip == missileSound) missileHeard = true;
        }
        CHECK(gunHeard);
        CHECK(missileHeard);
    }
}
