#include "stage.h"

TEST_CASE("A boss that blows up shakes the picture, which then stands as before") {
    TestStage stage;
    REQUIRE(stage.spawn("STAGE/_PlayerControls"));
    stage.step();
    const ObjectRef camera = stage.world.find("GameCamera");
    const Vec3 before = anglesOf(camera);
    stage.spawn("_explosions/ExplosionBOSS");
    stage.run(0.1f);
    CHECK(distance(anglesOf(camera), before) > 0.5f);
    stage.run(1);
    CHECK(distance(anglesOf(camera), before) < 0.01f);
}
