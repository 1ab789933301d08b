// What the menu shows of the player's progress: ranks that stages ask for, and what is new.
#include "engine/visuals/widgets.h"
#include "hangar/AmmoButtonDATA.h"
#include "menu/STAGES_BUTTON.h"
#include "menu_stage.h"
#include "progress/Missions.h"
#include "progress/StageTable.h"

TEST_CASE("A locked card shows the rank it asks for, and opens with that rank") {
    MenuStage game;
    const ObjectRef card = game.card(5), lock = childNamed(card, "NEED RANK STAGES");
    CHECK(isActive(lock));
    CHECK_FALSE(isActive(childNamed(card, "LevelImage")));
    CHECK(read(childNamed(lock, "NUMBER"), &Label::text) == "5");
    for (const auto& [rank, open] : {std::pair{4, false}, std::pair{5, true}}) {
        game.kept().set("PLAYER_LEVEL", rank);
        sendSignal(game.menu(), "UPDATE", card);
        CHECK(read(card, &STAGES_BUTTON::LOCKED) != open);
        CHECK(isActive(childNamed(card, "LevelImage")) == open);
        CHECK(isActive(lock) != open);
    }
}

TEST_CASE("A card shows how many missions of its stage are done") {
    MenuStage game;
    const auto count = [&](int stage) {
        return read(childNamed(childNamed(game.card(stage), "MISSIONSCOUNT"), "NUMBER"),
                    &Label::text);
    };
    CHECK(count(1) == "0/9");
    game.kept().set("S1M_DONE", "AX0_BX0");
    sendSignal(game.menu(), "UPDATE", game.world.find("Chalanges"));
    game.stage.run(1);
    CHECK(count(1) == "2/9");
    CHECK(count(2) == "0/9");
}

TEST_CASE("The missions of the stages that are open lead to every rank that is asked for") {
    MenuStage game;
    const auto neededFor = [&](int stage) {
        return read(game.card(stage), &STAGES_BUTTON::NEED_RANK);
    };
    const int last = game.world.shared<StageTable>().last();
    REQUIRE(neededFor(last) > 0);
    const ObjectRef lists = game.world.find("CHALANGES_DATA");
    int rank = -1, missions = 0;
    do {
        rank++;
        missions = 0;
        for (int stage = 1; stage <= last; stage++)
            if (neededFor(stage) <= rank)
                missions += read(childNamed(lists, toText(stage)), &Missions::TOTAL_MISSOINS_COUNT);
    } while (missions >= (rank + 1) * 5);
    for (int stage = 1; stage <= last; stage++) CHECK(neededFor(stage) <= rank);
    REQUIRE(game.menu().AllShopLots.size() > 10);
    for (const ObjectRef& weapon : game.menu().AllShopLots)
        CHECK(read(weapon, &AmmoButtonDATA::NEED_RANK) <= rank);
}

TEST_CASE("A badge stands where something new has come, until the player looks there") {
    MenuStage game;
    const ObjectRef stages = childNamed(game.menu().Z_HANGARButtons, "new stage"),
                    weapons = childNamed(game.menu().Z_HANGARButtons, "new weapons");
    CHECK_FALSE(isActive(stages));
    game.tapPanel("to_hangar");
    game.stage.run(0.5);
    for (const char* news : {"NEWSTAGE", "NEWAMMO"}) game.kept().set(news, true);
    sendSignal(game.menu(), "CNC", game.world.find("_PlayerDATA"));
    CHECK(isActive(stages));
    CHECK(isActive(weapons));
    game.tapPanel("to_MAP");
    CHECK_FALSE(isActive(stages));
    CHECK(game.kept().flag("NEWAMMO"));
    CHECK(isActive(childNamed(game.menu().Z_MapButtons, "new weapons")));
    sendSignal(game.menu(), "TO HANGAR");
    CHECK_FALSE(isActive(stages));
    CHECK(isActive(weapons));
}
