// What a widget hears of the finger.
#include "engine/camera.h"
#include "engine/visuals/touch.h"
#include "graph/toy.h"

namespace {
struct Watcher final : LogicGraph {
    WatchedObject widget{*this};
    std::string heard;
    Watcher() {
        onWidget(widget, [this](const Event& message) {
            heard += message.text;
            if (message.text == "onDrag")
                heard += toText(message.vector.x);
            else if (message.text == "onDrop")
                heard += ":" + nameOf(message.other);
            else if (message.text != "onClick")
                heard += message.flag ? "+" : "-";
            heard += " ";
        });
    }
};
const GraphType<Watcher> type{"Watcher"};
}  // namespace

TEST_CASE("A widget tells of presses, clicks, choices, drags and what is dropped on it") {
    TestStage stage;
    auto& camera = stage.world.add<Camera>(*stage.object("eye", {540, 960, -10}));
    camera.height = 1920;
    auto& watcher = stage.add<Watcher>("watcher");
    const ObjectRef left = stage.object("left", {200, 500, 0}),
                    right = stage.object("right", {800, 500, 0});
    stage.world.add<Button>(*left);
    stage.world.add<Button>(*right);
    watcher.widget = left;
    stage.step();

    const auto take = [&] { return std::exchange(watcher.heard, {}); };
    stage.tap({200, 500});
    CHECK(take() == "onPress+ onPress- onSelect+ onClick ");
    stage.tap({210, 500});
    CHECK(take() == "onPress+ onPress- onClick ");
    stage.tap({800, 500});
    CHECK(take() == "onSelect- ");

    stage.press({200, 500});
    stage.step();
    stage.moveTo({230, 500});
    stage.step();
    stage.moveTo({800, 500});
    stage.release();
    stage.step();
    CHECK(take() == "onPress+ onDrag30 onDrag570 onPress- ");

    stage.press({800, 500});
    stage.step();
    stage.moveTo({200, 500});
    stage.release();
    stage.step();
    CHECK(take() == "onDrop:right ");
}
