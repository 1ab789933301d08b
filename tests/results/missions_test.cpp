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
        stage.add<CHALANGE_BUTTON>(shown.back()).COMPLETED = *slot != 'C';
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
    stage.run(2.3f + 3.2f);
    CHECK(told() == 1);
    stage.run(0.7f);
    CHECK(told() == 2);
    CHECK_FALSE(over());
    stage.run(0.75f);
    CHECK(told() == 3);
    CHECK(over());
}
