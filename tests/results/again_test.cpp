#include "core/_PlayerDATA.h"
#include "engine/assets.h"
#include "engine/camera.h"
#include "player/PlayerControls.h"
#include "services/SKConst.h"
#include "stage.h"

namespace {
// The whole game, from its first scene on.
struct Game : TestStage {
    Game() {
        world.preferences().set("tut_gc", true);
        REQUIRE(world.loadScene(world.assets().scenes().front()));
        step();
    }
    void press(ObjectRef button, ObjectRef camera) {
        const Vec3 pixel = camera->component<Camera>()->toPixels(positionOf(button));
        tap({pixel.x, pixel.y});
    }
    void press(const char* button) {
        const ObjectRef results = world.find("MissionStatistic");
        press(childNamed(results, button, Depth::withDescendants),
              childNamed(results, "CAMERA", Depth::withDescendants));
    }
    void leaveMenu() {
        run(4.5);
        if (world.sceneName() == "MainMenu")
            press(world.find("PLAY"), world.find("TopPanel_Camera"));
    }
    int coins() { return world.shared<SKConst>().loadMoneyCript(); }
};
}  // namespace

TEST_CASE("From the map into stage 1, and from the results again and again") {
    Game game;
    int coins = 0;
    for (const char* way : {"QUICK_START", "TO_MAP", "TO_HANGAR", "QUICK_START"}) {
        CAPTURE(way);
        game.leaveMenu();
        game.run(7);
        REQUIRE(game.world.sceneName() == "1_1");
        CHECK_FALSE(game.world.find("loading_PANEL"));
        CHECK_FALSE(game.world.find("loading_PANEL copy"));
        CHECK_FALSE(game.world.find("LoadingLevel copy"));
        CHECK(game.world.listenerVolume == 0.5f);
        CHECK(game.world.findAll("_GlobalDATA").size() == 1);

        const ObjectRef profile = game.world.find("_PlayerDATA");
        const int before = game.coins();
        if (coins) CHECK(before == coins);
        const int earned = read(profile, &PlayerDATA::EARNED_MONEY);
        CHECK(earned > 0);
        sendSignal(*graphOn<PlayerControls>(game.world.master()), "FS",
                   read(profile, &PlayerDATA::Z_MissionStatistic));
        game.run(6);
        coins = game.coins();
        const int lastMetres = coins - before - earned;  // flown since the earnings were read
        CHECK(lastMetres >= 0);
        CHECK(lastMetres <= 1);
        game.press(way);
    }
    CHECK(game.world.log.errors() == nothing);
}
