#include "results/WayOn.h"

#include <algorithm>

#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "language/Words.h"
#include "progress/Missions.h"
#include "progress/RankRow.h"
#include "progress/StageTable.h"
#include "services/DUreManager.h"

void WayOn::show() {
    showClosedStage();
    const bool buys = bestBuy_.show(rank());
    if (!read(results_.profile, &PlayerDATA::STAGE_COMPLETE)) return lead(results_.Z_QUICK_START);
    const int flown = read(results_.profile, &PlayerDATA::STAGE_NUMBER);
    next_ = stageAfter(flown);
    const bool isNew = next_ != flown && results_.world().shared<DUreManager>().winsOf(next_) == 0;
    const ObjectRef map = results_.Z_TO_MAP;
    write(childNamed(map, "STAGE_NUMBER", Depth::withDescendants), &Label::text, toText(next_));
    switchObject(childNamed(map, "NEW STAGE", Depth::withDescendants), isNew);
    lead(buys && !isNew ? results_.Z_TO_HANGAR : results_.Z_TO_MAP);
}

// --- the next stage

int WayOn::rank() const {
    const Preferences& kept = results_.world().preferences();
    // The missions of this flight may still be on their way into the rank.
    return kept.integer(RankRow::RANK) + kept.integer(RankRow::POINTS) / RankRow::kPointsToRise;
}

// While the one after it is closed, the open one with the fewest missions done: they open it.
int WayOn::stageAfter(int flown) const {
    const auto& stages = results_.world().shared<StageTable>().stages;
    const auto isOpen = [&](size_t stage) { return stages[stage - 1].rank <= rank(); };
    const auto after = static_cast<size_t>(std::max(flown, 0)) + 1;
    if (after <= stages.size() && isOpen(after)) return flown + 1;
    const auto missionsDone = [&](size_t stage) {
        const std::string key = Missions::doneKey(std::to_string(stage));
        return Missions::entriesIn(results_.world().preferences().text(key)).size();
    };
    size_t next = after - 1;
    for (size_t stage = 1; stage <= stages.size(); stage++)
        if (isOpen(stage) && missionsDone(stage) < missionsDone(next)) next = stage;
    return static_cast<int>(next);
}

// A line says how many missions the first closed one still waits for. The offer to double the coins
// stands in the same place.
void WayOn::showClosedStage() const {
    const ObjectRef line = childNamed(results_.own(), "CLOSED STAGE", Depth::withDescendants);
    const auto& stages = results_.world().shared<StageTable>().stages;
    const auto closed = std::ranges::find_if(
        stages, [&](const StageFigures& stage) { return stage.rank > rank(); });
    if (closed == stages.end() || isActive(results_.z_x2Money)) return switchOff(line);
    const Preferences& kept = results_.world().preferences();
    const int missing = (closed->rank - kept.integer(RankRow::RANK)) * RankRow::kPointsToRise -
                        kept.integer(RankRow::POINTS);
    write(childNamed(line, "STAGE_NUMBER", Depth::withDescendants), &Label::text,
          toText(static_cast<int>(closed - stages.begin()) + 1));
    write(childNamed(line, "MISSIONS", Depth::withDescendants), &Label::text,
          results_.world().shared<Words>().of("MISSIONS TO GO") + ": " + toText(missing));
    switchOn(line);
}

// --- the buttons

void WayOn::lead(ObjectRef leading) const {
    constexpr float kBeside = 133;
    constexpr Vec3 kLarge{196, 82, 6}, kSmall{82, 82, 6};
    float side = -kBeside;
    for (const ObjectRef button :
         {results_.Z_TO_HANGAR, results_.Z_QUICK_START, results_.Z_TO_MAP}) {
        const bool leads = button == leading;
        write(button, &Collider::size, leads ? kLarge : kSmall);
        setLocalPosition(button, {leads ? 0 : std::exchange(side, kBeside), 0, 0});
        switchObject(childNamed(button, "LARGE"), leads);
        switchObject(childNamed(button, "SMALL"), !leads);
    }
}
