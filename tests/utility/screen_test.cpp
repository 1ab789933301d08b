#include "engine/camera.h"
#include "engine/device.h"
#include "stage.h"
#include "utility/H.h"
#include "utility/ScreenWide.h"
#include "utility/UISetPos.h"

namespace {
const ComponentType& named(const char* text) { return *ComponentType::find(text); }

void setScreen(World& world, int width, int height) {
    world.device().width = width;
    world.device().height = height;
}
}  // namespace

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
        setScreen(stage.world, row.width, row.height);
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
    const ObjectRef object = stage.object("GameCamera");
    auto& camera = stage.world.add<Camera>(*object);
    stage.world.add<ScreenWide>(*object);
    stage.step();
    setScreen(stage.world, 1920, 1080);
    stage.run(0.1f);
    CHECK(camera.viewport.width == 1);
    stage.world.device().orientation = Orientation::landscape;
    stage.run(0.1f);
    CHECK(camera.viewport.width == doctest::Approx(0.421875f));
}

TEST_CASE("An interface part is held in place on very tall screens only") {
    for (const auto& [height, held] : {std::pair{1920, false}, {2340, true}}) {
        CAPTURE(height);
        TestStage stage;
        setScreen(stage.world, 1080, height);
        const ObjectRef object = stage.object("bar", {1, 2, 3});
        stage.world.add<UISetPos>(*object);
        stage.step();
        object->setLocalPosition({9, 9, 9});
        stage.step();
        CHECK(object->localPosition() == (held ? Vec3{1, 2, 3} : Vec3{9, 9, 9}));
        CHECK((object->component<UISetPos>() != nullptr) == held);
    }
}

TEST_CASE("Some objects leave portrait screens") {
    for (const auto& [width, stays] : {std::pair{1000, true}, {999, false}}) {
        TestStage stage;
        setScreen(stage.world, width, 1000);
        const ObjectRef object = stage.object("wide art");
        stage.world.addComponent(*object, named("DestroyOnHeight"));
        stage.step();
        CHECK(static_cast<bool>(object) == stays);
    }
}

TEST_CASE("A lock keeps the nearest box from being touched") {
    TestStage stage;
    const ObjectRef button = stage.box("button", 0, {});
    const ObjectRef child = stage.object("lock", {}, button);
    Component& lock = stage.world.addComponent(*child, named("Lock"));
    const auto& collider = *button->component<Collider>();
    stage.step();
    CHECK_FALSE(collider.on());
    lock.setOn(false);
    CHECK(collider.on());
    lock.setOn(true);
    CHECK_FALSE(collider.on());
}

TEST_CASE("Legs of a triangle") {
    CHECK(H::getZnSin(30, 2) == doctest::Approx(1));
    CHECK(std::abs(H::getZnCos(90, 5)) < 1e-15f);
    CHECK(H::getZnCos(90, 5) != 0);
}
