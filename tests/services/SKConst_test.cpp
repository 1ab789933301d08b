#include "services/SKConst.h"

#include "check.h"
#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "language/LangManager.h"
#include "services/SKEventListener.h"
#include "services/TopScores.h"
#include "support/temporary_folder.h"

namespace {

struct Store {
    TemporaryFolder folder;
    World world{{.dataFolder = folder.path()}};
    SKConst& coins = world.shared<SKConst>();

    Store() { world.log.keepLines(); }
    std::string text() { return world.files.read("zanachka.ini").value_or("(none)"); }
    void put(const char* text) { world.files.write("zanachka.ini", text); }
};

}  // namespace

TEST_CASE("Coins are kept as given, and nothing else in their file is lost") {
    Store store;
    CHECK(store.coins.loadMoneyCript() == 0);
    CHECK(store.text() == "(none)");
    store.coins.saveMoneyCript(1000);
    CHECK(store.text() == "IDIDHASH=headless\nMONEY=1000\n");
    store.coins.saveMoneyCript(-50);
    CHECK(store.coins.loadMoneyCript() == -50);

    store.put("SCORES=7\nktd=20240501\nMONEY=500\nkrg=1\nIDIDHASH=another\n");
    CHECK(store.coins.addToIAPCript(2000) == 2500);
    CHECK(store.text() == "IDIDHASH=headless\nMONEY=2500\nSCORES=7\nktd=20240501\nkrg=1\n");
    CHECK(store.coins.addToIAPCript(2147483647) == 2147483647);
    CHECK(store.coins.loadMoneyCript() == 2147483647);
}

TEST_CASE("A balance that can't be read counts as none") {
    Store store;
    for (const char* text : {"MONEY=5\n", "IDIDHASH=x\n", "IDIDHASH=x\nMONEY=many\n",
                             "IDIDHASH=x\nMONEY=2147483648\n"}) {
        CAPTURE(text);
        store.put(text);
        CHECK(store.coins.loadMoneyCript() == 0);
    }
}

TEST_CASE("The copy of a damaged coin file counts") {
    using namespace std::string_literals;
    for (const std::string& damaged :
         {"IDIDHASH=x\nMONEY=5\nMONEY=6\n"s, "IDIDHASH=x\nMONEY=7#0\n"s,
          "IDIDHASH=headless\nMONEY=7"s, ""s,                                       // cut short
          "IDIDHASH=headless\nMONEI=700\n"s, "IDLDHASH=headless\nMONEY=700\n"s,     // a letter
          "IDIDHASH=headless\nMONEY+700\n"s, "IDIDHASH=headless\n;ONEY=700\n"s,     // a sign
          "IDIDHASH=headloss\nMONEY=700\n"s,                                        // the device
          std::string(28, '\0'), "\x93=\xF1\x80\n\x05k"s, "\x93\xF1=\x80\xE4"s}) {  // all
        CAPTURE(damaged);
        const TemporaryFolder folder;
        World({.dataFolder = folder.path()}).shared<SKConst>().saveMoneyCript(700);
        replaceFile(folder / "zanachka.ini", damaged);
        int told = 0;
        {
            World world{{.dataFolder = folder.path()}};  // saves, and never asks for the coins
            world.preferences().set("STAGE", 2);
            world.save();
            told = world.log.errorCount();
        }
        World world{{.dataFolder = folder.path()}};
        world.log.keepLines();
        CHECK(world.shared<SKConst>().loadMoneyCript() == 700);
        CHECK(told + world.log.errorCount() == 1);
        CHECK(world.shared<SKConst>().addToIAPCript(2000) == 2700);
        world.save();
        CHECK(readFile(folder / "zanachka.ini") == "IDIDHASH=headless\nMONEY=2700\n");
        CHECK(readFile(folder / "zanachka.damaged.ini") == damaged);
    }
}

TEST_CASE("Bought coins are confirmed once they are on the disk") {
    Store store;
    std::string onDisk;
    store.coins.addToIAPCript(
        2000, [&] { onDisk = readFile(store.folder / "zanachka.ini").value_or("(none)"); });
    CHECK(store.coins.loadMoneyCript() == 2000);
    CHECK(onDisk == nothing);
    store.world.save();
    CHECK(onDisk == "IDIDHASH=headless\nMONEY=2000\n");
}

TEST_CASE("Scores add up within a week, and a cheat is told as one") {
    Store store;
    std::vector<std::pair<int, bool>> sent;
    store.world.shared<TopScores>().onsendGetTopScoresServerNoPass.join(
        [&](int score, bool cheated) { sent.emplace_back(score, cheated); });
    store.put("IDIDHASH=x\nSCORES=70\nWEEKNUM=4\n");
    for (const int score : {100, 50, 9000}) store.coins.setScoresFromEndStage(score);
    CHECK(sent == std::vector<std::pair<int, bool>>{{100, false}, {150, false}, {9150, false}});
    CHECK(store.coins.loadSomeICript("WEEKNUM") == 5);
    CHECK_FALSE(store.coins.isUserFalse());

    store.coins.saveFalseUser();
    store.coins.saveFalseUser();
    CHECK(store.coins.isUserFalse());
    store.coins.setScoresFromEndStage(1);
    CHECK(sent.back() == std::pair(9151, true));
    CHECK(SKConst(store.world).isUserFalse());
}

TEST_CASE("The day is kept and counted from") {
    Store store;
    store.coins.getDaysCount();
    CHECK(store.world.log.infos().back() == "NOOOO = ");
    store.world.clock.setTicks(638712345600000000);
    store.coins.saveCurDate();
    store.world.clock.setTicks(638712345600000000 + 90 * 10000000);
    store.coins.getDaysCount();
    CHECK(store.world.log.infos().back() == "gg3 = 90.000000");
}

TEST_CASE("The remote configuration overrides coins and badges of the store") {
    Store store;
    store.coins.initDicStat();
    CHECK(store.coins.getCoins(SKConst::COINS_NEW_150000) == 180000);
    CHECK(store.coins.getSales(SKConst::COINS_25000) == 0);
    CHECK(store.coins.getConstIdiAP().back() == SKConst::FUSE_SALES_3);
    CHECK_FALSE(store.coins.isNewIaps());

    store.world.preferences().set(
        "DUre_FUSE_STAT", "IAP_COINS_PACK3=30000;IAP3_BADGE=1;IS_NEW_IAPS=1;IS_CLOSE_MAGNET=0");
    store.coins.initDicStat();
    CHECK(store.coins.getCoins(SKConst::COINS_25000) == 30000);
    CHECK(store.coins.getCoins(SKConst::COINS_2000) == 2000);
    CHECK(store.coins.getSales(SKConst::COINS_25000) == 1);
    CHECK(store.coins.getConstIdiAP().back() == SKConst::COINS_NEW_CZAR_GORU);
    CHECK(store.coins.isNewIaps());
    CHECK(SKConst::getIsAvaibleAnySales(store.coins.global_dic));
    CHECK_FALSE(SKConst::getIsAvaibleAnySales({{"IAP3_BADGE", 0}}));
}

TEST_CASE("Packs have names in the player's language, sale offers a price once it is known") {
    Store store;
    CHECK(store.coins.getLangNames(SKConst::COINS_2000) == nothing);  // no language chosen yet
    store.world.shared<LangManager>().initLang();
    CHECK_FALSE(store.coins.getLangNames(SKConst::COINS_2000).empty());
    CHECK(store.coins.getLangDesc(SKConst::COINS_2000) !=
          store.coins.getLangNames(SKConst::COINS_2000));
    CHECK(store.coins.getLangNames(SKConst::COINS_NEW_GOREC) == nothing);
    CHECK(store.coins.getLangNames("unknown") == nothing);

    auto& answers = store.world.shared<SKEventListener>();
    answers.list_hb_apple_names = {"other", SKConst::FUSE_SALES_2};
    answers.list_hb_apple_cost = {"1", "2.99"};
    CHECK(store.coins.getPriceFuseByNumb(2) == nothing);
    answers.init_hb_param = 1;
    CHECK(store.coins.getPriceFuseByNumb(2) == "2.99");
    CHECK(store.coins.getPriceFuseByNumb(1) == nothing);
    CHECK(store.coins.getPriceFuseByNumb(4) == nothing);
}
