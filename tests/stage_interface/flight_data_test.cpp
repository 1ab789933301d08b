#include <algorithm>

#include "engine/visuals/growth.h"
#include "engine/visuals/panels.h"
#include "progress/CHALANGE_BUTTON.h"
#include "stage/_Scrolling.h"
#include "stage_interface/COUNTDOWN_TIMER.h"
#include "stage_interface/interface_stage.h"

TEST_CASE("the ruler follows the flight and remembers where it ended") {
    InterfaceStage stage;
    stage.world.preferences().set("STAGE", "3");
    stage.open();
    const ObjectRef ruler = stage.world.find("distance"), marker = childNamed(ruler, "MARKER"),
                    death = childNamed(ruler, "DEATH");
    CHECK_FALSE(isActive(death));
    stage.world.find("_PlayerControls")->setPosition({0, 0, 3700});  // half of 8000 - 600
    stage.run(1.1f);
    CHECK(marker->localPosition().x == doctest::Approx(500));
    stage.tell(ruler, "SDP");
    CHECK(stage.world.preferences().number("SD3") == 3700);

    const ObjectRef next = stage.spawn("STAGE/Camera3dGUI");
    stage.run(0.1f);
    const ObjectRef mark = childNamed(childNamed(next, "distance"), "DEATH");
    CHECK(isActive(mark));
    CHECK(mark->localPosition().x == doctest::Approx(500));

    stage.tell(ruler, "SRR");
    stage.run(8);
    CHECK(marker->localPosition().x == 1000);
}

TEST_CASE("the clock of a timed stage fades in, counts and warns") {
    InterfaceStage stage;
    stage.open();
    const ObjectRef clock = spawnAt(*stage.gui, "STAGE", "TIMER_CAMERA", {}, {}, stage.screen);
    graphOn<COUNTDOWN_TIMER>(clock)->TIMER_TOTAL___SEC = 42;
    const ObjectRef warning = childNamed(clock, "WARNING");
    stage.run(7.5f);
    CHECK(read(clock, &PanelAlpha::alpha) == 0);
    stage.run(2);
    CHECK(read(clock, &PanelAlpha::alpha) == 1);
    CHECK(read(childNamed(clock, "MINUTES"), &Label::text) == "0");
    CHECK(read(childNamed(clock, "SECONDS"), &Label::text) == "40");
    CHECK_FALSE(isActive(warning));
    stage.run(1);
    CHECK(isActive(warning));
}

TEST_CASE("no clock appears over a stage that is decided") {
    InterfaceStage stage;
    stage.open();
    const ObjectRef clock = spawnAt(*stage.gui, "STAGE", "TIMER_CAMERA", {}, {}, stage.screen);
    graphOn<PlayerDATA>(stage.world.find("_PlayerDATA"))->outcome.say(OutcomeRecord::won);
    stage.run(10);
    CHECK(read(clock, &PanelAlpha::alpha) == 0);
}

TEST_CASE("the pause menu shows the missions that are left") {
    InterfaceStage stage;
    stage.open();
    const ObjectRef slots = stage.object("MissionsSlots");
    for (const char* letter : {"A", "B", "C"}) stage.object(letter, {}, slots);
    stage.object("COMPLETE copy", {}, childNamed(slots, "A"));
    stage.add<CHALANGE_BUTTON>(stage.object("BB copy", {}, childNamed(slots, "B")));
    const auto text = [&] { return read(stage.gui->MISSION_TASK_B, &Label::text); };
    write(stage.gui->MISSION_TASK_B, &Label::text, "of the last stage");
    switchOn(childNamed(stage.screen, "PAUSE_MENU"), Depth::withDescendants);

    stage.tell("SET MM DATA");
    CHECK(text() == "of the last stage");  // the third mission isn't there yet

    stage.add<CHALANGE_BUTTON>(stage.object("CC copy", {}, childNamed(slots, "C")));
    stage.tell("SET MM DATA");
    CHECK_FALSE(isActive(parentOf(stage.gui->MISSION_TASK_A)));
    CHECK(isActive(parentOf(stage.gui->MISSION_TASK_B)));
    CHECK(text() == nothing);
}

TEST_CASE("a stage with a clock is lost when the time is up") {
    InterfaceStage stage;
    auto& scrolling = stage.addToMaster<Scrolling>();
    stage.object("DEFAULT FOLOWER", {0, 0, 700});
    const ObjectRef seconds = stage.object("seconds"), minutes = stage.object("minutes");
    stage.world.add<Label>(*seconds);
    stage.world.add<Label>(*minutes);
    auto& clock = stage.add<COUNTDOWN_TIMER>("TIMER_CAMERA");
    clock.S = seconds;
    clock.M = minutes;
    clock.TIMER_TOTAL___SEC = 62;
    clock.START_COUNT_DELAY = 1;
    stage.run(1.5);
    CHECK(stage.text("minutes") == "1");
    CHECK(stage.text("seconds") == "01");
    stage.run(2);
    CHECK(stage.text("minutes") == "0");
    CHECK(stage.text("seconds") == "59");

    SUBCASE("unless it is won before") {
        sendSignal(clock, "STOP");
        stage.run(70);
        CHECK(std::ranges::count(stage.results.heard, "FS") == 0);
        return;
    }
    stage.run(64);
    CHECK(std::ranges::count(stage.results.heard, "FS") == 1);
    CHECK(nameOf(scrolling.FOLOWER_TARGET) == "STOPER");
}

TEST_CASE(
    "the coins of a flight are counted as they come; the balance shows while boosts are sold") {
    InterfaceStage stage(1000);
    stage.open();
    const auto alphaOf = [&](const char* label) {
        return read(stage.world.find(label), &Label::colour).a;
    };
    CHECK(alphaOf("PLAYERMONEY") == 1);
    CHECK(alphaOf("FLIGHT COINS") == 0);
    stage.tell("HIDE_BOOST");
    stage.run(1.2f);
    CHECK(alphaOf("PLAYERMONEY") == 0);
    CHECK(alphaOf("FLIGHT COINS") == 1);

    write(stage.world.find("_PlayerDATA"), &PlayerDATA::EARNED_MONEY, 900);  // a boss has fallen
    int shown = 0;
    for (int step = 0; step < 25; step++) {
        stage.run(0.1f);
        const int before = std::exchange(shown, toInt(stage.text("FLIGHT COINS").substr(2)));
        REQUIRE(shown >= before);
        REQUIRE(shown - before <= 300);
    }
    CHECK(stage.text("FLIGHT COINS") == "@+900");
    CHECK(stage.coins() == 1000);  // paid at its end
}

TEST_CASE("the score seen in flight begins at 0, though the total goes on") {
    InterfaceStage stage;
    stage.world.preferences().set("SCORES", 8650);
    stage.open();
    write(stage.world.find("_PlayerDATA"), &PlayerDATA::SCORES, 8775);
    stage.run(0.5f);
    auto* seen = ownerOn<Growth>(stage.world.find("PLAYERSCORES"));
    REQUIRE(seen);
    CHECK(stage.text("PLAYERSCORES") == "8775");
    CHECK(seen->shown("8775") == "125");
    CHECK(seen->shown("8650") == "0");
}
