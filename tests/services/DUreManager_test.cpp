#include "services/DUreManager.h"

#include "check.h"
#include "core/IniFile.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "services/CheckInternet.h"
#include "services/DUreManagerStat.h"

namespace {

struct Hub {
    World world;
    DUreManager_Component& manager = world.add<DUreManager_Component>(world.create("_ZezeDevo"));
    DUreManager& all = world.shared<DUreManager>();

    Hub() {
        world.log.keepLines();
        world.shared<CheckInternet>().getInternetConnect();
        all.storeAddress = "https://store";
    }
    void finishStages(int number, bool won) {
        while (number-- > 0) manager.setDUreEndStageEvent(won, 0, 0, 0, 1, 0);
    }
    bool asksAt(int place) {
        manager.getRateWindow(place);
        return all.is_rate_show;
    }
    int count(const char* key) { return world.preferences().integer(key); }
};

}  // namespace

TEST_CASE("Every stage has its own counts of starts, wins and losses") {
    Hub hub;
    hub.manager.setDUreStartStageEvent(3, 0, 0);
    hub.manager.setDUreStartStageEvent(12, 0, 0);
    hub.manager.setDUreStartStageEvent(12, 0, 0);
    hub.manager.setDUreEndStageEvent(true, 0, 0, 0, 3, 0);
    hub.manager.setDUreEndStageEvent(false, 0, 0, 0, 12, 0);
    CHECK(hub.count("Stage 3S_C") == 1);
    CHECK(hub.count("Stage 12S_C") == 2);
    CHECK(hub.count("Stage 3W_C") == 1);
    CHECK(hub.count("Stage 12D_C") == 1);
    CHECK(hub.count("T_W_C") == 1);
    CHECK(hub.world.shared<IniFile>().Load("rate.ini").get("LAST_G_STAT") == "L");
}

TEST_CASE("The player is asked for a rating after every fifth win, on the results screen") {
    Hub hub;
    CHECK_FALSE(hub.asksAt(3));  // no stage finished yet
    hub.finishStages(4, true);
    CHECK_FALSE(hub.asksAt(3));
    hub.finishStages(1, true);
    CHECK_FALSE(hub.asksAt(1));
    CHECK(hub.asksAt(3));
    hub.all.getRateText(0);
    CHECK_FALSE(hub.all.is_rate_show);
    hub.finishStages(1, false);
    CHECK_FALSE(hub.asksAt(3));  // not after a loss
    hub.finishStages(5, true);
    CHECK(hub.asksAt(3));
    hub.all.storeAddress = "";
    CHECK_FALSE(hub.asksAt(3));  // it would lead nowhere
    hub.all.storeAddress = "https://store";
    hub.world.shared<CheckInternet>().is_internet_connect = false;
    CHECK_FALSE(hub.asksAt(3));
}

TEST_CASE("The remote configuration sets how often a rating is asked for") {
    struct {
        const char* setting;
        int value;
        bool asks;
    } cases[] = {{"RATE_WINS", 0, false},
                 {"RATE_WINS", -1, true},
                 {"RATE_WINS", 3, true},
                 {"RATE_WINS", 2, false},
                 {"RATE_PLACE", 1, false}};
    for (const auto& [setting, value, asks] : cases) {
        CAPTURE(setting);
        CAPTURE(value);
        Hub hub;
        hub.world.shared<DUreManagerStat>().dict_config_static = {{"RATE_WINS", 3}};
        hub.world.shared<DUreManagerStat>().dict_config_static.set(setting, value);
        hub.finishStages(3, true);
        CHECK(hub.asksAt(3) == asks);
    }
}

TEST_CASE("Who wants no question, or a later one, gets none any more") {
    for (const char* mark : {"STOP_LATER", "IS_SHOW"}) {
        Hub hub;
        hub.finishStages(5, true);
        hub.all.saveValToFile("rate.ini", mark, "Y");
        CHECK_FALSE(hub.asksAt(1));
        CHECK(hub.count("R_N_S") == 0);
        CHECK_FALSE(hub.asksAt(3));
        CHECK_FALSE(hub.asksAt(3));
        CHECK(hub.count("R_N_S") == 1);
    }
    Hub hub;
    hub.finishStages(5, true);
    auto& configuration = hub.world.shared<DUreManagerStat>().dict_config_static;
    configuration.set("RATE_TIME", 1);
    CHECK_FALSE(hub.asksAt(3));
    configuration.set("RATE_TIME", 0);
    CHECK_FALSE(hub.asksAt(3));
}
