// The view of the map: five stages at a time, with arrows that lead on.
#include "graph/library.h"

namespace {
class MainMenuStagesCamera final : public LogicGraph {
public:
    MainMenuStagesCamera() {
        onSignal("U", [this] { showChosen(); });
        onSignal("next", [this] {
            if (STAGES_PART < 3) turnTo(std::max(STAGES_PART, 1) + 1);
        });
        onSignal("prev", [this] {
            if (STAGES_PART > 1) turnTo(std::min(STAGES_PART, 3) - 1);
        });
    }

    int STAGES_PART = 1;  // shown, or on the way there: 1 to 3

    EXPOSE(STAGES_PART)

private:
    void showChosen() {
        const int stage = toInt(world().preferences().text("STAGE", "1"));
        const int part = stage <= 5 ? 1 : stage <= 10 ? 2 : 3;
        if (part != STAGES_PART) return turnTo(part);
        showArrows();
    }

    // One clip leads from the first view to the second, the other from there to the third.
    void turnTo(int part) {
        const bool back = part == 1 || (part == 2 && STAGES_PART > 2);
        const bool first = part == 1 || (part == 2 && !back);
        clip_.begin(own(), first ? "mappart_1_2" : "mappart_1_3", {.speed = back ? -1.f : 1.f});
        STAGES_PART = part;
        showArrows();
    }

    void showArrows() {
        const auto show = [](ObjectRef arrow, bool on) {
            on ? switchOn(arrow, Depth::withDescendants) : switchOff(arrow, Depth::withDescendants);
        };
        show(back_, STAGES_PART > 1);
        show(onward_, STAGES_PART < 3);
    }

    NamedObject back_{*this, "prev"}, onward_{*this, "next"};
    ClipPlay clip_{*this};
};

const GraphType<MainMenuStagesCamera> type{"MainMenuStagesCamera"};
}  // namespace
