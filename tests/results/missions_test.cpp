#include <algorithm>

#include "progress/CHALANGES.h"
#include "progress/CHALANGE_BUTTON.h"
#include "results/results_stage.h"

TEST_CASE("Every mission shows how far it is; finished ones take a moment, missing ones none") {
    ResultsStage stage;
    const ObjectRef window = stage.object("window");
    auto& missions = stage.add<CHALANGES>(window);
    ObjectList shown;
    for (const char* slot : {"A", "B", "C"}) {
        missions.taskSlots.push_back(stage.object(slot));
        shown.push_back(stage.object("mission", {}, missions.taskSlots.back()));
        auto& mission = stage.add<CHALANGE_BUTTON>(shown.back());
        mission.COMPLETED = *slot != 'C';
        mission.COMPLETED_obj = stage.object("check", {}, shown.back());
        stage.add<Ear>(shown.back());
    }
    missions.taskSlots.insert(missions.taskSlots.begin() + 1, stage.object("empty"));
    missions.taskSlots.emplace_back();
    stage.graph().Z_Chalanges = window;
    const auto told = [&] {
        return std::ranges::count_if(
            shown, [](ObjectRef mission) { return !graphOn<Ear>(mission)->heard.empty(); });
    };
    const auto over = [&] { return stage.hub.heard.back() == "getRateWindow3"; };

    stage.run(1.2f);
    stage.end();
    // In flight they have their check; here each gets it when it is its turn.
    const auto checked = [&] {
        return std::ranges::count_if(
            shown, [](ObjectRef mission) { return isActive(childNamed(mission, "check")); });
    };
    stage.run(2.3f + 1);
    CHECK(checked() == 1);  // that of the unfinished one, which here has one too
    stage.run(0.8f);
    CHECK(checked() == 2);
    stage.run(0.4f);
    CHECK(checked() == 3);
    CHECK(told() == 0);
    stage.run(1);
    CHECK(told() == 1);
    stage.run(0.7f);
    CHECK(told() == 2);
    CHECK_FALSE(over());
    stage.run(0.75f);
    CHECK(told() == 3);
    CHECK(over());
}
