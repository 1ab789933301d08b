#include "interface/ScreenWide.h"

#include "core/standstill.h"
#include "engine/camera.h"
#include "stage.h"

TEST_CASE("On wide screens the game picture is a column in the middle") {
    struct Row {
        int width, height;
        float x, share;
    };
    for (const Row& row : {Row{1920, 1080, 0.2890625f, 0.421875f},
                           {1000, 1000, 0.125f, 0.75f},
                           {1080, 1920, 0, 1}}) {
        CAPTURE(row.width);
        TestStage stage;
        stage.setScreen(row.width, row.height);
        const ObjectRef object = stage.object("GameCamera");
        auto& camera = stage.world.add<Camera>(*object);
        camera.viewport = {0, 0.1f, 1, 0.8f};
        const auto& wide = stage.world.add<ScreenWide>(*object);
        stage.step();
        CHECK(camera.viewport.x == doctest::Approx(row.x));
        CHECK(camera.viewport.width == doctest::Approx(row.share));
        CHECK(camera.viewport.y == 0.1f);
        CHECK(camera.viewport.height == 0.8f);
        CHECK(wide.XPos == doctest::Approx(row.x * static_cast<float>(row.width)));
        CHECK(wide.Width == doctest::Approx((row.x + row.share) * static_cast<float>(row.width)));
    }
}

TEST_CASE("The column follows the device when it is turned, not when only its size changes") {
    TestStage stage;
    SUBCASE("in flight") {}
    SUBCASE("behind the pause menu") { stage.world.clock.set(kPauseSpeed); }
    const ObjectRef object = stage.object("GameCamera");
    auto& camera = stage.world.add<Camera>(*object);
    stage.world.add<ScreenWide>(*object);
    stage.step();
    stage.setScreen(1920, 1080);
    stage.run(0.1f);
    CHECK(camera.viewport.width == 1);
    stage.world.device().orientation = Orientation::landscape;
    stage.run(0.1f);
    CHECK(camera.viewport.width == doctest::Approx(0.421875f));
}
