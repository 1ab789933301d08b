// What the menu shows of the player's progress: ranks that stages ask for, and what is new.
#include "engine/visuals/widgets.h"
#include "menu/STAGES_BUTTON.h"
#include "menu_stage.h"

TEST_CASE("A locked card shows the rank it asks for, and opens with that rank") {
    MenuStage game;
    const ObjectRef card = game.card(5), lock = childNamed(card, "NEED RANK STAGES");
    CHECK(isActive(lock));
    CHECK_FALSE(isActive(childNamed(card, "LevelImage")));
    CHECK(read(childNamed(lock, "NUMBER"), &Label::text) == "3");
    for (const auto& [rank, open] : {std::pair{2, false}, std::pair{3, true}}) {
        game.kept().set("PLAYER_LEVEL", rank);
        sendSignal(game.menu(), "UPDATE", card);
        CHECK(read(card, &STAGES_BUTTON::LOCKED) != open);
        CHECK(isActive(childNamed(card, "LevelImage")) == open);
        CHECK(isActive(lock) != open);
    }
}

TEST_CASE("A badge stands where something new has come, until the player looks there") {
    MenuStage game;
    const ObjectRef stages = childNamed(game.menu().Z_MapButtons, "new stage"),
                    weapons = childNamed(game.menu().Z_HANGARButtons, "new weapons");
    CHECK_FALSE(isActive(stages));
    game.tapPanel("to_hangar");
    game.stage.run(0.5);
    for (const char* news : {"NEWSTAGE", "NEWAMMO"}) game.kept().set(news, true);
    sendSignal(game.menu(), "CNC", game.world.find("_PlayerDATA"));
    CHECK(stages->activeSelf());
    CHECK(isActive(weapons));
    game.tapPanel("to_MAP");
    CHECK_FALSE(isActive(stages));
    CHECK(game.kept().flag("NEWAMMO"));
}
