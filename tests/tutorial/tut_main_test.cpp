#include "tutorial/tut_main.h"

#include "player/PlayerControls.h"
#include "stage.h"
#include "support/ear.h"

namespace {
// Two bunkers, then three, and a lesson before the second group.
struct FirstFlight : TestStage {
    explicit FirstFlight(int done = 0) {
        if (done) world.preferences().set("tutorial", done);
        lesson->setActive(false);
        director.TUT_BUY = lesson;
        step();
        step();
    }
    ObjectRef player = object("_PlayerControls"), lesson = object("lesson");
    Ear& hub = add<Ear>("_GlobalDATA");
    ObjectList first{object("tut_aim1"), object("tut_aim1")},
        second{object("tut_aim2"), object("tut_aim2"), object("tut_aim2")};
    tut_main& director = add<tut_main>("TUTORIAL");

    int done() { return world.preferences().integer("tutorial"); }
};
}  // namespace

TEST_CASE("The tutorial leads from one group of targets to the next, and is praised") {
    FirstFlight stage;
    CHECK(isActive(stage.first[1]));
    CHECK_FALSE(isActive(stage.second[0]));

    destroy(stage.first[0]);
    stage.run(8);
    CHECK(stage.done() == 0);
    destroy(stage.first[1]);
    stage.run(6.2f);
    CHECK(stage.done() == 1);
    CHECK(stage.director.P1_COMPLETE);
    CHECK(isActive(stage.second[2]));

    setPosition(stage.player, {0, 0, 5999});
    stage.run(2);
    CHECK_FALSE(isActive(stage.lesson));
    setPosition(stage.player, {0, 0, 6000});
    stage.run(1.1f);
    CHECK(isActive(stage.lesson));

    destroy(stage.second);
    stage.run(6.2f);
    CHECK(stage.done() == 2);
    CHECK(stage.hub.heard == std::vector<std::string>{"FIRST_BLOOD"});
}

TEST_CASE("What is done of the tutorial stays away when the stage is flown again") {
    FirstFlight half(1);
    CHECK_FALSE(half.first[0]);
    CHECK(isActive(half.second[0]));

    FirstFlight whole(2);
    CHECK_FALSE(whole.first[0]);
    CHECK_FALSE(whole.second[0]);
    whole.run(0.1f);
    CHECK(whole.hub.heard == std::vector<std::string>{"FIRST_BLOOD"});
}

TEST_CASE("The lesson waits for a helicopter that has been shot down") {
    FirstFlight stage(1);
    auto& controls = stage.addToMaster<PlayerControls>();
    controls.PlayerDestroyed = true;
    setPosition(stage.player, {0, 0, 6100});
    stage.run(3);
    CHECK_FALSE(isActive(stage.lesson));
    controls.PlayerDestroyed = false;
    stage.run(1.1f);
    CHECK(isActive(stage.lesson));
}
