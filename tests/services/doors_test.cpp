// Services hear of what they are for, and the game hears their answers.
#include "menu/menu_stage.h"
#include "services/ABM.h"
#include "services/DUreManagerStat.h"
#include "services/EverplayS.h"
#include "services/LoginMailManager.h"
#include "services/SKConst.h"
#include "services/TopScores.h"
#include "services/social.h"
#include "services/statistics.h"
#include "stage.h"

namespace {
struct Everybody final : Leaderboard, StatisticsService, FilmService {
    std::string heard;

    void post(int score, bool cheated, const std::string& key) override {
        heard += "score " + std::to_string(score) + (cheated ? " cheated" : "") + key + "; ";
    }
    void playerIsHere() override { heard += "here; "; }
    void poster(bool opened, int stage) override {
        heard += (opened ? "poster " : "closed ") + std::to_string(stage) + "; ";
    }
    void filmShared(int distance) override { heard += "film " + std::to_string(distance) + "; "; }
    void start() override { heard += "start; "; }
    void pause() override {}
    void resume() override {}
    void stop() override {}
    void describe(int, int) override {}
    void share() override { heard += "share; "; }
};
}  // namespace

TEST_CASE("Statistics, leaderboard and films reach their services") {
    TestStage stage;
    World& world = stage.world;
    auto& film = world.shared<EverplayS>();
    auto& configuration = world.shared<DUreManagerStat>();
    const auto play = [&] {
        world.shared<SKConst>().setScoresFromEndStage(100);
        world.shared<LoginMailManager>().onSendStatToServer.raise();
        configuration.openPlakat(3);
        configuration.closePlakat(3);
        film.starRecord();
        film.UploadDidComplete(1);  // nobody has shared it
        film.showRecordWindow();
        film.UploadDidComplete(1);
        film.UploadDidComplete(1);
    };
    play();  // nobody is there

    Everybody services;
    world.shared<TopScores>().leaderboard = &services;
    world.shared<StatisticsDoor>().service = &services;
    film.service = &services;
    const ObjectRef carrier = stage.object("SERVICES");
    for (const char* name : {"InstStat", "InstPCR", "TopScores", "Ldrd"}) stage.add(name, carrier);
    configuration.is_show_coins_ep = true;
    play();
    CHECK(services.heard == "score 200; here; poster 3; closed 3; start; share; film 0; ");
    CHECK(configuration.is_give_present_ep);

    Ldrd::sendSuccess(world, {{300, "ACE", 1}, {200, "YOU", 2}}, 1);
    CHECK(world.log.infos().back() == "lp count: 2 u index: 1");
    switchOff(carrier);
    services.heard.clear();
    world.shared<SKConst>().setScoresFromEndStage(100);
    CHECK(services.heard == nothing);
}

TEST_CASE("A social network and a game centre hear of the player, and fill in what they know") {
    struct Social final : SocialNetwork, GameCentre {
        std::string heard;
        void login() override { heard += "login; "; }
        void invite() override { heard += "invite; "; }
        void post(int score) override { heard += "score " + std::to_string(score) + "; "; }
        void showLeaderboard() override { heard += "leaderboard; "; }
        void unlocked(const std::string& achievement) override { heard += achievement; }
    } services;
    MenuStage menu;
    World& world = menu.world;
    const auto play = [&] {
        const ObjectRef hub = world.find("_GlobalDATA");
        for (const char* signal : {"sendScoresToGC", "GCShowLeaderBoard"})
            sendSignal(menu.menu(), signal, hub);
        ownerOn<FbScore>(world.find("_FACEBOOK"))->setScoreToFBWithVal(7);
        ownerOn<FbFriends>(world.find("_FACEBOOK"))->showFeed();
        menu.stage.add("FakeFbLogin", menu.stage.object("fb_login"));
        ownerOn<FakeFbLogin>(world.find("fb_login"))->CallFBLogin();
        world.shared<ABM>().setAch(ABM::TRAIN_DRIVER);
    };
    play();  // nobody is there
    world.shared<SocialDoor>() = {&services, &services};
    play();
    CHECK(services.heard ==
          "score 0; leaderboard; score 7; invite; login; com.quorvex.skyrend.achievement.015");

    auto& friends = *ownerOn<FbFriends>(world.find("_FACEBOOK"));
    CHECK_FALSE(friends.isFbIsLogin());
    friends.isLoggedIn = true;
    CHECK(friends.isFbIsLogin());
    CHECK(ownerOn<FbMyNamePhoto>(world.find("_FACEBOOK")));
}

TEST_CASE("The day's statistics are due until they were sent") {
    TestStage stage;
    World& world = stage.world;
    CHECK(InstStat::isToDayValFromFileFree(world));
    CHECK(InstStat::isRegValFromFileFree(world));
    InstStat::saveStatToFile(world, {{"krg", "1"}, {"ktd", "20000101"}});
    CHECK(InstStat::isToDayValFromFileFree(world));
    CHECK_FALSE(InstStat::isRegValFromFileFree(world));
}
