#include "services/DUreManagerStat.h"

#include <algorithm>

#include "check.h"
#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "progress/StageTable.h"

namespace {

constexpr const char* kCache = "DUre_FUSE_STAT";

struct Hub {
    World world;
    DUreManagerStat_Component& manager =
        world.add<DUreManagerStat_Component>(world.create("_ZezeDevo"));
    DUreManagerStat& all = world.shared<DUreManagerStat>();

    Hub() { world.log.keepLines(); }
    std::string cache() { return world.preferences().text(kCache); }
    void start() {
        manager.initDicStatGlobal();
        all.getStaticDicGlobal();
    }
};

}  // namespace

TEST_CASE("A first run keeps the built-in configuration for the next") {
    Hub hub;
    hub.start();
    const std::string cache = hub.cache();
    CHECK(cache.starts_with("AD_FUSE_StartOnSession=4;AD_CHARTBOOST_StartOnSession=4;"));
    CHECK(cache.ends_with(";DISTANCE_TO_COINS_EP=10000;IS_EVPL_ON=0"));
    CHECK(std::count(cache.begin(), cache.end(), ';') == 34);
    CHECK(hub.world.preferences().has("RECORD"));
    CHECK(hub.all.getHelicPrices() == std::vector{25000, 100000, 250000, 350000, 500000});
    CHECK(hub.all.init_helic_param == 1);
    CHECK_FALSE(hub.manager.isSalesAvaible());
}

TEST_CASE("A kept configuration counts, a damaged one doesn't; what it lacks is built in") {
    struct {
        const char* cache;
        bool good;
    } cases[] = {{"AD_PLAYHAVEN_Spot= 7 ;", true},    {"AD_PLAYHAVEN_Spot=7=x;;;", true},
                 {"AD_PLAYHAVEN_Spot=7;;A=1", false}, {"AD_PLAYHAVEN_Spot=7;A=1;A=1", false},
                 {"AD_PLAYHAVEN_Spot=7;A", false},    {"AD_PLAYHAVEN_Spot=7;A=many", false},
                 {" AD_PLAYHAVEN_Spot=7", true},      {"", false}};
    for (const auto& [cache, good] : cases) {
        CAPTURE(cache);
        Hub hub;
        hub.world.preferences().set(kCache, cache);
        hub.start();
        const bool otherKey = cache[0] == ' ';
        CHECK(hub.manager.getDicVal("AD_PLAYHAVEN_Spot") == (good && !otherKey ? 7 : 1));
        CHECK(hub.manager.getDicVal("NUM_STAGE_CLOSE_AD") == 4);
    }
}

TEST_CASE("Settings of the service come first and are kept; dangerous keys are not") {
    Hub hub;
    hub.world.preferences().set(kCache, "OLD=1");
    hub.world.shared<InstFuse>().fuse_data = {{"RATE_WINS", 8},
                                              {"A;B=1;C", 1},
                                              {"HELICOPTER_2", 5},
                                              {"IS_EVPL_ON", 1},
                                              {"IAP5_BADGE", 2}};
    CHECK(hub.all.getRateWin() == 5);
    hub.start();
    CHECK(hub.cache().starts_with("RATE_WINS=8;HELICOPTER_2=5;IS_EVPL_ON=1;IAP5_BADGE=2;AD_"));
    CHECK(hub.all.getValRecFrmGlobal("DISTANCE_TO_COINS_EP") == 10000);
    CHECK(hub.all.getRateWin() == 8);
    CHECK(hub.all.getRatePlace() == 3);
    CHECK(hub.all.getHelicPrices()[1] == 5);
    CHECK(hub.all.getHelicPrices()[2] == 250000);
    CHECK(hub.world.preferences().flag("RECORD"));
    CHECK(hub.manager.isSalesAvaible());
}

TEST_CASE(
    "A remote setting that makes no sense stays as it is built in, now and at the next start") {
    const int lastStage = Hub().world.shared<StageTable>().last();
    const struct {
        const char* key;
        int sent, holds;
    } cases[] = {{"HELICOPTER_1", 0, 25000},
                 {"HELICOPTER_1", 1, 1},
                 {"RATE_PLACE", 99, 3},
                 {"RATE_PLACE", 0, 3},
                 {"RATE_PLACE", 1, 1},
                 {"RATE_WINS", -1, -1},
                 {"IS_EVPL_ON", -4, 0},
                 {"DISTANCE_TO_COINS_EP", -1, 10000},
                 {"AD_FUSE_1_Sales_Numb_Show", lastStage, lastStage},
                 {"AD_FUSE_1_Sales_Numb_Show", lastStage + 1, 3},
                 {"AD_PLAYHAVEN_Frequency", -2, 3},
                 {"IAP_COINS_PACK1", -1, -1},
                 {"UNKNOWN", -7, -7}};
    for (const auto& [key, sent, holds] : cases) {
        CAPTURE(key);
        CAPTURE(sent);
        Hub hub;
        hub.all.received({{key, sent}});
        CHECK(hub.world.log.errorCount() == (sent != holds));
        hub.start();
        CHECK(hub.manager.getDicVal(key) == holds);
        CHECK(hub.all.returnTrueRateFromDic(key) == holds);

        Hub old;  // which has kept it
        old.world.preferences().set(kCache, key + ("=" + std::to_string(sent)));
        old.start();
        CHECK(old.manager.getDicVal(key) == holds);
    }
}

TEST_CASE("Settings that come too late hold from the next start on") {
    Hub hub;
    hub.start();
    hub.all.received({{"HELICOPTER_1", 20000}});
    hub.all.received({{"HELICOPTER_1", 30000}, {"IS_EVPL_ON", 1}});
    hub.manager.initDicStat();  // at the end of a stage
    CHECK(hub.all.getHelicPrices()[0] == 25000);
    CHECK_FALSE(hub.world.preferences().flag("RECORD"));

    Hub next;
    next.world.preferences().set(kCache, hub.cache());
    next.start();
    CHECK(next.all.getHelicPrices()[0] == 30000);
    CHECK(next.world.preferences().flag("RECORD"));
    CHECK(next.manager.getDicVal("NUM_STAGE_CLOSE_AD") == 4);
}

TEST_CASE("How often an advertisement follows a game") {
    struct {
        int session, every;
        std::vector<bool> games;
    } cases[] = {{3, 3, {0, 0, 0, 0, 0, 0}},
                 {4, 3, {1, 0, 1, 0, 0, 1}},
                 {5, 3, {0, 0, 1, 0, 0, 1}},
                 {4, -1, {1, 1, 1, 1, 1, 1}},
                 {4, 0, {1, 0, 0, 0, 0, 0}}};
    for (const auto& [session, every, games] : cases) {
        CAPTURE(session);
        CAPTURE(every);
        Hub hub;
        hub.start();
        hub.manager.dict_config.set("AD_PLAYHAVEN_Frequency", every);
        hub.world.preferences().set("SESSION_COUNT", session);
        std::vector<bool> shown;
        while (shown.size() < games.size()) {
            hub.manager.initDicStat();
            CHECK_FALSE(hub.manager.is_show_play_haven_ad);
            hub.manager.showCarboosPlayhavenAds();
            shown.push_back(hub.manager.is_show_play_haven_ad);
        }
        CHECK(shown == games);
        hub.manager.dict_config.set("AD_PLAYHAVEN_Spot", 0);
        hub.all.game_count = 0;
        hub.manager.showCarboosPlayhavenAds();
        CHECK_FALSE(hub.manager.is_show_play_haven_ad);
    }
}

TEST_CASE("A long flight earns the reward for sharing its video") {
    Hub hub;
    hub.all.setDistanceForEp(20000);
    CHECK_FALSE(hub.all.is_show_coins_ep);  // nothing is configured yet
    hub.start();
    hub.all.setDistanceForEp(10001);
    CHECK(hub.all.is_show_coins_ep);
    hub.all.setDistanceForEp(10000);
    CHECK_FALSE(hub.all.is_show_coins_ep);
    hub.all.dict_config_static.set("DISTANCE_TO_COINS_EP", 0);
    hub.all.setDistanceForEp(10001);
    CHECK_FALSE(hub.all.is_show_coins_ep);
}

TEST_CASE("The poster opens its game's page and reports") {
    Hub hub;
    std::vector<std::pair<int, int>> reports;
    const int place = hub.all.onsendPCRDan.join(
        [&](int shown, int stage) { reports.emplace_back(shown, stage); });
    hub.all.openPlakat(3);  // without an address nothing opens
    hub.all.posterAddress = "https://example.com/game";
    hub.all.openPlakat(4);
    hub.all.closePlakat(5);
    hub.all.onsendPCRDan.leave(place);
    hub.all.closePlakat(6);
    CHECK(reports == std::vector<std::pair<int, int>>{{1, 3}, {1, 4}, {0, 5}});
    CHECK(hub.world.device().openedAddresses ==
          std::vector<std::string>{"https://example.com/game"});
}
