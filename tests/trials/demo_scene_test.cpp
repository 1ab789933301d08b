#include "engine/camera.h"
#include "engine/visuals/model.h"
#include "engine/visuals/particles.h"
#include "engine/visuals/widgets.h"
#include "player/PlayerControls.h"
#include "services/social.h"
#include "stage.h"

TEST_CASE("The scene of small graphs shows what each of them does") {
    TestStage stage;
    stage.world.loadScene("demo_utilities");
    stage.step();
    const auto active = [&](const char* name) { return bool(stage.world.find(name)); };
    stage.run(0.5f);
    CHECK(active("GONE AFTER A SECOND"));
    CHECK_FALSE(active("SUCCESSOR"));
    CHECK_FALSE(active("GUN"));

    const ObjectRef hiding = stage.world.find("HIDES ITSELF");
    switchOff(hiding);
    switchOn(hiding);  // only a second awakening counts
    stage.run(2.5f);
    for (const char* gone : {"GONE AFTER A SECOND", "GONE FROM THE ZONE", "WATCHED", "HIDES ITSELF",
                             "ONLY ON WIDE SCREENS"})
        CHECK_MESSAGE(!active(gone), gone);
    CHECK(hiding);
    CHECK(active("SUCCESSOR"));
    CHECK(stage.world.log.errors() == nothing);
}

TEST_CASE("The small graphs that move, turn and look do so") {
    TestStage stage;
    stage.world.loadScene("demo_utilities");
    stage.run(2);
    const auto angles = [&](const char* name) { return anglesOf(stage.world.find(name)).y; };
    CHECK(positionOf(stage.world.find("DRIVES AHEAD")).x == doctest::Approx(-74).epsilon(0.02));
    CHECK(angles("STRAIGHTENED") == 0);
    CHECK(angles("KEPT STRAIGHT") == 0);
    const ObjectRef watching = stage.world.find("LOOKS AT THE CAMERA");
    const Vec3 way = positionOf(stage.world.find("CAMERA")) - positionOf(watching);
    CHECK(dot(watching->forward(), normalized(way)) > 0.999f);
    CHECK(angles("WATCHES ITSELF") != 0);
    CHECK(angles("Cube") != 0);
    stage.world.clock.set(0.5f);
    stage.run(1);
    CHECK(read(stage.world.find("FPS"), &Label::text) == "FPS: 64");
}

TEST_CASE("The pointer colours and turns a cube, sets spheres and makes sparks") {
    TestStage stage;
    stage.world.loadScene("demo_pointer");
    stage.run(0.1f);
    const ObjectRef cube = stage.world.find("Cube");
    const auto* eye = stage.world.find("Main Camera")->component<Camera>();
    const Vec3 pixel = eye->toPixels(positionOf(cube));
    stage.press({pixel.x, pixel.y});
    stage.step();
    stage.step();
    CHECK(cube->component<Model>()->colour.g == 0);
    CHECK(stage.world.find("impFX")->component<ParticleSystem>()->askedFor() > 0);
    stage.release();
    stage.step();
    CHECK(stage.world.find("Sphere copy"));
    stage.run(1.5f);
    CHECK(anglesOf(cube).y == doctest::Approx(90));
}

TEST_CASE("A score is posted once, when the social network has answered") {
    TestStage stage;
    stage.world.loadScene("demo_pointer");
    stage.run(0.1f);
    const ObjectRef scores = stage.world.find("fbScores");
    CHECK_FALSE(isComponentOn(scores, "FbScore"));
    write(stage.world.find("Main Camera"), &FbLogin::isInit, true);
    stage.run(0.1f);
    CHECK(isComponentOn(scores, "FbScore"));
    CHECK(read(scores, &FbScore::score) == 989898989);
}

TEST_CASE("A vehicle follows its path; space holds it") {
    TestStage stage;
    stage.world.loadScene("demo_path");
    stage.run(4);
    const ObjectRef carrier = stage.world.find("CarmOVER");
    CHECK(stage.world.find("PATH LINES")->component<Model>()->shapes().size() == 11);
    const Vec3 before = positionOf(carrier);
    CHECK(before.z > 60);
    CHECK(distanceBetween(carrier, stage.world.find("HUMMER_02")) < 60);
    stage.world.input().press(key::space);
    stage.run(1);
    CHECK(distanceBetween(carrier, stage.world.find("HUMMER_02")) < 20);
    stage.world.input().release(key::space);
    stage.run(1);
    CHECK(positionOf(carrier).z > before.z + 30);
}

TEST_CASE("The developer's key hurries a stage and gives the speed back, also when it is gone") {
    TestStage stage;
    stage.world.loadScene("1_1_dev");
    stage.run(0.5f);
    const float usual = stage.world.clock.scale();
    auto& controls = *graphOn<PlayerControls>(stage.world.master());
    stage.world.input().press(key::space);
    stage.run(0.1f);
    CHECK(stage.world.clock.scale() == 5);
    CHECK(controls.BLOCK_DAMAGE);
    switchOff(stage.world.find("DEVELOPER"));
    CHECK(stage.world.clock.scale() == usual);
    CHECK_FALSE(controls.BLOCK_DAMAGE);
}

TEST_CASE("The developer's key, tapped during a pause, leaves the stage its speed") {
    TestStage stage;
    stage.world.loadScene("1_1_dev");
    stage.run(0.5f);
    const float usual = stage.world.clock.scale();
    ClockHold pause;
    pause.begin(stage.world.clock, 0.0001f);
    stage.world.input().press(key::space);
    stage.step();
    stage.world.input().release(key::space);
    stage.step();
    pause.end();
    CHECK(stage.world.clock.scale() == usual);
}
