#include "tutorial/TUT_BOOST_BUTTON_BUY.h"

#include "player/PlayerControls.h"
#include "stage.h"

namespace {
struct Lesson : TestStage {
    PlayerControls& controls = addToMaster<PlayerControls>();
    ObjectRef lesson = spawn("STAGE/BOOST LESSON", {0, 25000, 0});
    Lesson() { switchOn(lesson); }

    static constexpr Vec2 card{540, 1020};
    bool flying() { return isComponentOn(world.master(), "PlayerControls_Component"); }
    bool shows(const char* part) {
        return isActive(childNamed(lesson, part, Depth::withDescendants));
    }
};
}  // namespace

TEST_CASE("The stage stands still until the player has bought a boost and fired it") {
    Lesson stage;
    stage.run(0.5f);
    stage.tap(Lesson::card);  // meant for the helicopter
    stage.run(3);
    CHECK(stage.world.clock.scale() == 0.01f);
    CHECK_FALSE(stage.flying());
    CHECK(stage.controls.BLOCK_DAMAGE);
    CHECK_FALSE(stage.shows("USE BOOST"));

    stage.tap({540, 100});  // beside the card
    CHECK(stage.world.clock.scale() == 0.01f);
    stage.tap(Lesson::card);
    CHECK(stage.world.clock.scale() == 0.05f);
    CHECK(stage.shows("USE BOOST"));
    stage.run(1);
    CHECK_FALSE(stage.shows("BUY_ARTSTRIKE_TUT"));
    CHECK_FALSE(stage.flying());

    stage.tap(Lesson::card);
    stage.run(0.3f);
    CHECK(stage.flying());
    CHECK_FALSE(stage.controls.BLOCK_DAMAGE);
    stage.run(3);
    CHECK_FALSE(stage.lesson);
}

TEST_CASE("The shield of a revive outlasts a lesson that begins under it") {
    Lesson stage;
    stage.object("Helic");
    stage.run(0.25f);
    stage.controls.StartCheksDone = stage.controls.PlayerDestroyed = true;
    sendSignal(stage.controls, "REVIVED");
    stage.run(3.5f);
    REQUIRE_FALSE(stage.flying());
    for (int taps = 0; taps < 2; taps++) {  // buys, fires
        stage.tap(Lesson::card);
        stage.run(1);
    }
    stage.run(4);
    REQUIRE_FALSE(stage.lesson);
    CHECK(stage.controls.BLOCK_DAMAGE);
    CHECK(stage.world.find("SHIELD copy"));
    stage.run(8);
    CHECK_FALSE(stage.controls.BLOCK_DAMAGE);
    CHECK_FALSE(stage.world.find("SHIELD copy"));
}
