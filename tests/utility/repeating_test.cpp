// Small graphs that do something again and again, also when their object was off in between.
#include "engine/sound/source.h"
#include "stage.h"

TEST_CASE("A hint shows its clip as often as asked, and then never again") {
    for (const int times : {0, 1, 3}) {
        CAPTURE(times);
        TestStage stage;
        const ObjectRef hint = stage.object("hint");
        stage.world.add<Animation>(*hint).clips = {"SHAKE"};
        stage.add("tut_animPlay_Component", hint);
        stage.value<std::string>(hint, "Animation") = "SHAKE";
        stage.value<std::string>(hint, "pref_key_after_finish") = "seen";
        stage.value<int>(hint, "ShowCount") = times;
        stage.run(0.1f);
        switchOff(hint);
        stage.run(5);
        CHECK(hint);
        switchOn(hint);
        stage.run(5);
        CHECK(bool(hint) == (times == 0));
        CHECK(stage.world.preferences().flag("seen", false) == (times > 0));
    }
}

TEST_CASE("A repeated sound waits from its end on, and not while its object is off") {
    TestStage stage;
    const ObjectRef horn = stage.object("horn");
    stage.add("Play_Sound_owner_Component", horn);
    stage.value<std::string>(horn, "sound") = "coin";
    stage.value<bool>(horn, "loop_sound") = true;
    stage.value<float>(horn, "loopDelay") = 1;
    stage.value<float>(horn, "delay") = 0.5f;
    const auto played = [&] { return stage.world.shared<Sounds>().played().size(); };
    stage.run(0.25f);
    switchOff(horn);
    stage.run(2);
    CHECK(played() == 0);
    switchOn(horn);
    stage.run(0.4f);
    CHECK(played() == 1);
    stage.run(0.95f);
    CHECK(played() == 1);
    stage.run(0.3f);
    CHECK(played() == 2);
}
