// The stage slows down ahead of a boss, and is marked as won after it.
#include "core/_PlayerDATA.h"
#include "engine/camera.h"
#include "stage.h"
#include "stage/DEFAULT_FOLOWER.h"
#include "stage/SlowDown.h"

TEST_CASE("The zone before the boss of stage 1 slows the stage, widens the picture and goes") {
    TestStage stage;
    auto& carrier = stage.add<DEFAULT_FOLOWER>("DEFAULT FOLOWER");
    std::vector<Camera*> cameras;
    for (const char* name : {"GameCamera", "3dGUICamera_Back", "3dGUICamera_Front"})
        cameras.push_back(&stage.world.add<Camera>(*stage.object(name)));
    stage.spawn("STAGE/BOSS 1_1");
    const ObjectRef zone = stage.world.find("SlowDown");
    REQUIRE(zone);
    graphOn<SlowDown>(zone)->FeildOfView_ZOOM_45_Def_ = 56;
    graphOn<SlowDown>(zone)->SetScrollSpeed = 20;
    stage.run(2);
    CHECK(carrier.ScrollSpeed == 65);

    switchComponent(zone, "SlowDown_Component", true);
    stage.run(1);
    CHECK(carrier.ScrollSpeed < 40);
    for (const Camera* camera : cameras)
        CHECK(camera->fieldOfView == doctest::Approx(58).epsilon(0.01));
    stage.run(2);
    CHECK(carrier.ScrollSpeed == 20);
    for (const Camera* camera : cameras) CHECK(camera->fieldOfView == 56);
    CHECK(zone);
    stage.run(1.1f);
    CHECK_FALSE(zone);
    CHECK(carrier.ScrollSpeed == 20);
}

TEST_CASE("The mark of a won stage forgets the death in that stage only") {
    TestStage stage;
    stage.world.preferences().set("STAGE", "5");
    stage.world.preferences().set("SD5", 1234.f);
    stage.world.preferences().set("SD1", 99.f);
    auto& profile = stage.add<PlayerDATA>("_PlayerDATA");
    stage.object("LevelFINISH", {0, 0, 8000});
    stage.spawn("STAGE/BOSS 1_1");
    stage.run(1);
    CHECK_FALSE(profile.STAGE_COMPLETE);
    REQUIRE(profile.STAGE_NUMBER == 5);

    const ObjectRef mark = childNamed(stage.world.find("BOSS STATE")->parent(), "STAGE WON");
    REQUIRE(mark);
    switchOn(mark);
    stage.run(0.1f);
    CHECK(profile.outcome.word() == OutcomeRecord::won);
    CHECK_FALSE(profile.STAGE_COMPLETE);  // comes with the results
    CHECK(stage.world.preferences().number("SD5", -1) == 0);
    CHECK(stage.world.preferences().number("SD1") == 99);
    CHECK(positionOf(mark).y == 99999);
}
