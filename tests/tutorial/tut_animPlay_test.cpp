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
