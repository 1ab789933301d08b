#include "interface/UISetPos.h"
#include "stage.h"

namespace {
const ComponentType& named(const char* text) { return *ComponentType::find(text); }
}  // namespace

TEST_CASE("An interface part is held in place on very tall screens only") {
    for (const auto& [height, held] : {std::pair{1920, false}, {2340, true}}) {
        CAPTURE(height);
        TestStage stage;
        stage.setScreen(1080, height);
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
        stage.setScreen(width, 1000);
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
