// The view of the map: five stages at a time, with arrows that lead on.
#include <algorithm>

#include "core/chosen_stage.h"
#include "graph/library.h"
#include "progress/StageTable.h"

namespace {
class MainMenuStagesCamera final : public LogicGraph {
public:
    MainMenuStagesCamera() {
        onSignal("U", [this] { showChosen(); });
        onSignal("next", [this] {
            if (STAGES_PART < parts()) turnTo(std::max(STAGES_PART, 1) + 1);
        });
        onSignal("prev", [this] {
            if (STAGES_PART > 1) turnTo(std::min(STAGES_PART, parts()) - 1);
        });
    }

    int STAGES_PART = 1;  // shown, or on the way there: 1 to 3, for 15 stages

    EXPOSE(STAGES_PART)

private:
    static constexpr int kStages = 5;  // in a view

    static int partOf(int stage) { return (stage - 1) / kStages + 1; }
    int parts() { return partOf(shared<StageTable>().last()); }

    void showChosen() {
        const int stage = toInt(chosenStage(world().preferences()));
        const int part = std::clamp(partOf(stage), 1, parts());
        if (part != STAGES_PART) return turnTo(part);
        showArrows();
    }

    // "mappart_1_2" leads from the first view to the second, "mappart_1_3" from there to the third.
    void turnTo(int part) {
        const bool back = part == 1 || part < std::min(STAGES_PART, parts());
        clip_.begin(own(), "mappart_1_" + toText(back ? part + 1 : part),
                    {.speed = back ? -1.f : 1.f});
        STAGES_PART = part;
        showArrows();
    }

    void showArrows() {
        switchObject(back_, STAGES_PART > 1, Depth::withDescendants);
        switchObject(onward_, STAGES_PART < parts(), Depth::withDescendants);
    }

    NamedObject back_{*this, "prev"}, onward_{*this, "next"};
    ClipPlay clip_{*this};
};

const GraphType<MainMenuStagesCamera> type{"MainMenuStagesCamera"};
}  // namespace
