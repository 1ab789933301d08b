// Small graphs that move their object.
#include "stage.h"

TEST_CASE("What drives ahead is equally fast at any frame rate") {
    for (const float frame : {1 / 16.f, 1 / 128.f}) {
        TestStage stage;
        const ObjectRef ship = stage.object("ship");
        setAngles(ship, {0, 90, 0});
        stage.add("MovementForward_Component", ship);
        stage.value<float>(ship, "SPEED") = 64;
        for (float time = 0; time < 2; time += frame) stage.step(frame);
        CHECK(positionOf(ship).x == doctest::Approx(128).epsilon(0.05));
    }
}
