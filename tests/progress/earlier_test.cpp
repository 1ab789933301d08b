// Games that were saved when stages had six missions and ranks went up to 18.
#include <algorithm>
#include <filesystem>

#include "core/CoinFile.h"
#include "engine/assets.h"
#include "hangar/AmmoButtonDATA.h"
#include "menu/MainMenu.h"
#include "menu/STAGES_BUTTON.h"
#include "progress/CHALANGES.h"
#include "progress/CHALANGE_BUTTON.h"
#include "progress/Missions.h"
#include "progress/StageTable.h"
#include "stage.h"
#include "support/temporary_folder.h"

namespace {
struct SavedGame {
    TemporaryFolder folder;
    std::unique_ptr<World> world;

    explicit SavedGame(const std::string& saved) {
        std::filesystem::copy(assetsFolder() + "/../tests/progress/saved/" + saved + ".txt",
                              folder / "preferences.txt");
        start();
    }
    void start() {
        world.reset();
        world = std::make_unique<World>(WorldOptions{.dataFolder = folder.path()});
        world->log.keepLines();
        world->loadScene(world->assets().scenes().front());
        for (int frame = 0; world->sceneName() != "MainMenu" && frame < 2000; frame++) step();
        run(2);
    }
    void step() { world->step(TestStage::kFrame); }
    void run(int seconds) {
        for (int frame = 0; frame < seconds * 64; frame++) step();
    }
    Preferences& kept() { return world->preferences(); }

    int openStages() {
        int open = 0;
        for (const ObjectRef& card : childrenOf(world->find("Stages")))
            open += !read(card, &STAGES_BUTTON::LOCKED);
        return open;
    }
    std::string openWeapons() {
        std::string open;
        for (const ObjectRef& lot : graphOn<MainMenu>(world->master())->AllShopLots)
            if (graphOn<AmmoButtonDATA>(lot)->rankReached()) open += nameOf(lot) + ' ';
        return open;
    }
    // What the window offers when that stage is chosen.
    std::string missionsOf(int stage) {
        kept().set("STAGE", toText(stage));
        const ObjectRef window = world->find("Chalanges");
        sendSignal(*graphOn<CHALANGES>(window), "UPDATE", window);
        run(1);
        std::string offered;
        for (const ObjectRef& slot : read(window, &CHALANGES::taskSlots))
            if (const ObjectRef mission = firstChild(slot); graphOn<CHALANGE_BUTTON>(mission))
                offered += nameOf(mission) + ' ';
        return offered;
    }
};
}  // namespace

TEST_CASE("A game saved with fewer missions keeps open what was open, and offers the new ones") {
    struct {
        const char* saved;
        int stages;
        std::vector<const char*> weapons;  // the last of each kind
        int stage;
        const char* missions;
    } const games[] = {
        {"stage 1 won", 2, {"G3 ", "M2 "}, 1, "AA0 BB0 CC0 "},
        {"stage 8 won", 8, {"G6 ", "M5 "}, 3, "AX18 BX18 CX18 "},
        {"stage 15 won", 15, {"G10 ", "M7 "}, 6, "AX21 BX21 CC5 "},
    };
    for (const auto& known : games) {
        CAPTURE(known.saved);
        SavedGame game(known.saved);
        CHECK(game.openStages() >= known.stages);
        for (const char* weapon : known.weapons) CHECK(contains(game.openWeapons(), weapon));
        CHECK(game.missionsOf(known.stage) == known.missions);
        const int rank = game.kept().integer("PLAYER_LEVEL");
        game.start();
        CHECK(game.kept().integer("PLAYER_LEVEL") == rank);
        CHECK(game.missionsOf(known.stage) == known.missions);
        CHECK(game.world->log.errors() == nothing);
    }
}

TEST_CASE("New missions lead to the rewards of their lists, one after the other") {
    SavedGame game("stage 8 won");
    game.world->shared<CoinFile>().save(100000);
    REQUIRE(game.missionsOf(3) == "AX18 BX18 CX18 ");
    for (const ObjectRef& slot : read(game.world->find("Chalanges"), &CHALANGES::taskSlots))
        sendSignal(*graphOn<CHALANGE_BUTTON>(firstChild(slot)), "SKIP_BUY", firstChild(slot));
    game.run(8);
    CHECK(game.kept().text("S3M_ACTIVE") == "_DONE_DONE_DONE");
    CHECK(game.kept().integer("S3R") == 3);
}

TEST_CASE("The missions of every stage are chosen anew, once") {
    TestStage stage;
    Preferences& kept = stage.world.preferences();
    const int last = stage.world.shared<StageTable>().last();
    const auto start = [&] {
        for (int number = 1; number <= last; number++)
            kept.set(Missions::activeKey(toText(number)), "_AX2_DONE_REWARD");
        stage.add("EarlierProgress", stage.object("hub"));
    };
    const auto left = [&] {
        std::string stages;
        for (int number = 1; number <= last; number++)
            if (kept.has(Missions::activeKey(toText(number)))) stages += toText(number) + ' ';
        return stages;
    };
    start();
    CHECK(left() == "");
    start();
    CHECK(std::ranges::count(left(), ' ') == last);
}
