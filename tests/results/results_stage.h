#pragma once
// The results of a flight in an empty stage, with the real window.
#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "results/FINAL_STATISTIC.h"
#include "services/SKConst.h"
#include "stage.h"
#include "support/ear.h"

class ResultsStage : public TestStage {
public:
    explicit ResultsStage(int coins = 1000) {
        world.preferences().set("tut_gc", true);
        world.shared<SKConst>().saveMoneyCript(coins);
        object("LevelFINISH", {0, 0, 8000});
        profile.DISTANCE_STAGE_COEF = {0, 1, 1.2f};
        profile.DISTANCE_CURENT_MULTIPLYERS = {0, 1, 1.5f};
        step();
        step();
        results = profile.Z_MissionStatistic;
        REQUIRE(graphOn<FINAL_STATISTIC>(results));
    }

    ObjectRef frame = object("_PlayerControls"), environment = object("Environment"),
              services = object("_ZezeDevo");
    Ear& hub = add<Ear>("_GlobalDATA");
    PlayerDATA& profile = add<PlayerDATA>("_PlayerDATA");
    ObjectRef results;

    FINAL_STATISTIC& graph() { return *graphOn<FINAL_STATISTIC>(results); }
    void tell(const char* signal) { sendSignal(graph(), signal, results); }
    void fly(float distance) {
        setPosition(frame, {0, 0, distance});
        run(0.3f);
    }
    void end(bool won = true) {
        profile.STAGE_COMPLETE = won;
        tell("FS");
    }
    int coins() { return world.shared<SKConst>().loadMoneyCript(); }
    ObjectRef part(const char* name) { return childNamed(results, name, Depth::withDescendants); }
    std::string shown(const char* label) { return read(part(label), &Label::text); }
    void press(const char* button);
};
