#include "player/ACCELEROMETR_CONTROLS.h"

#include "stage.h"

TEST_CASE("the scenery tilts with the phone, from how it was held at first") {
    struct Case {
        Vec3 reading;
        float pitch, roll;
    };
    for (const auto& [reading, pitch, roll] :
         {Case{{0.3f, -0.6f, -0.7f}, 0.7f, 5}, {{1.5f, 0, -2}, 353, 25}}) {
        TestStage stage;
        const ObjectRef anchor = stage.object("ACCELEROMETR ANCHOR");
        setAngles(anchor, {0, 40, 0});
        stage.add<ACCELEROMETR_CONTROLS>("system");
        stage.step();
        stage.world.input().tilt({0.1f, -0.6f, -0.8f});
        stage.run(0.5f);
        CHECK(anglesOf(anchor).z == doctest::Approx(0));
        stage.world.input().tilt(reading);
        stage.run(3);  // with no further reading it keeps to this one
        CHECK(anglesOf(anchor).x == doctest::Approx(pitch).epsilon(0.01));
        CHECK(anglesOf(anchor).y == doctest::Approx(40).epsilon(0.001));
        CHECK(anglesOf(anchor).z == doctest::Approx(roll).epsilon(0.01));
    }
}
