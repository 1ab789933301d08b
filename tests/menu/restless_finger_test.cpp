// A player who taps at the wrong moment: whatever the finger and the back key did, the menu answers
// afterwards, and no coin is lost or won.
#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "menu_stage.h"
#include "settings/SETTINGS_WINDOW.h"
#include "store/IAP_SHOP.h"

namespace {
class RestlessPlayer : public MenuStage {
public:
    explicit RestlessPlayer(float framesPerSecond) : frame_(1 / framesPerSecond) {
        world.shared<CoinFile>().save(kCoins);
        write(world.find("_PlayerDATA"), &PlayerDATA::PlayerMoney, kCoins);
    }
    // Until he flies, or quits the game.
    bool inMenu() { return world.sceneName() == "MainMenu" && !world.device().quitAsked; }

    void step(int frames = 1) {
        for (; frames > 0; frames--) stage.step(frame_);
    }
    void wait(float seconds) {
        for (float time = 0; time < seconds; time += frame_) step();
    }
    // Down on a button that can be seen; nothing when there is none.
    void press(std::string_view name, std::string_view camera = "TopPanel_Camera") {
        const ObjectRef button = world.find(name), eye = world.find(camera);
        if (!isActive(button) || !eye) return;
        const Vec2 pixel = pixelOf(button, camera);
        const Device& screen = world.device();
        const bool onGlass = pixel.x >= 0 && pixel.x < static_cast<float>(screen.width) &&
                             pixel.y >= 0 && pixel.y < static_cast<float>(screen.height);
        if (onGlass) stage.press(pixel);
    }
    void touch(std::string_view name) {
        press(name);
        lift();
    }
    void tapAt(Vec2 pixel) {
        stage.press(pixel);
        lift();
    }
    void goBack() {
        world.input().press(key::escape);
        step();
        world.input().release(key::escape);
        step();
    }

    // As a player gets out of whatever is open, then the first thing he does in the menu.
    void checkMenuAnswers() {
        stage.release();
        world.input().release(key::escape);
        for (int window = 0; window < 6; window++) {
            wait(3);
            step(30);  // the weapons look at themselves one a frame
            if (!inMenu()) return checkCoinsAndLog();
            if (!closeWindow()) break;
        }
        CHECK(world.clock.scale() == 1);
        CHECK(isComponentOn(world.master(), "MainMenu_Component"));
        CHECK(menu().takesTouches());
        for (int back = 0; back < 3 && menu().screen != MainMenu::map; back++) goBack(), wait(1);
        CHECK(menu().screen == MainMenu::map);
        sendSignal(menu(), "CCW");     // the missions lie over the strip,
        sendSignal(menu(), "TO MAP");  // which may show a locked stage
        wait(1);
        const std::string other = chosen() == "1" ? "2" : "1";
        drag(other == "2" ? -1 : 1);
        wait(1.5f);
        CHECK(chosen() == other);
        checkCoinsAndLog();
    }

private:
    bool closeWindow() {
        if (IAP_SHOP* store = graphOn<IAP_SHOP>(world.find("IAPShop"))) {
            const ObjectRef error = store->INTERNET_ERROR;
            const ObjectRef close =
                isActive(error) ? childNamed(error, "CLOSE") : ObjectRef(store->CLOSE_BUTTON);
            const Vec3 pixel = ownerOn<Camera>(store->CAMERA)->toPixels(positionOf(close));
            tapAt({pixel.x, pixel.y});
            return true;
        }
        if (SETTINGS_WINDOW* settings = graphOn<SETTINGS_WINDOW>(menu().SETTINGS_WINDOW);
            settings && settings->SHOWED) {
            const Vec3 pixel =
                ownerOn<Camera>(settings->CAMERA)->toPixels(positionOf(settings->CLOSE));
            tapAt({pixel.x, pixel.y});
            return true;
        }
        if (const ObjectRef quit = world.find("QUIT_WINDOW"); quit && menu().IAP_SHOP) {
            tapAt(pixelOf(childNamed(quit, "0"), "TopPanel_Camera"));
            return true;
        }
        return false;
    }
    void lift() {
        step();
        stage.release();
        step();
    }
    void checkCoinsAndLog() {
        CHECK(world.shared<CoinFile>().coins() == kCoins);
        CHECK(read(world.find("_PlayerDATA"), &PlayerDATA::PlayerMoney) == kCoins);
        CHECK(world.log.errors() == nothing);
    }

    static constexpr int kCoins = 7;  // buy nothing
    float frame_;
};

constexpr float kRates[] = {5, 60, 240};
}  // namespace

TEST_CASE("Two buttons, or a button and the back key, in one moment leave the menu answering") {
    const char* const buttons[] = {"SETTINGS", "IAP_SHOP", "PLAY",           "to_hangar",
                                   "next",     "back",     "ChalangesButton"};
    for (const float rate : kRates)
        for (const std::string first : buttons)
            for (const std::string second : buttons) {
                CAPTURE(rate);
                CAPTURE(first);
                CAPTURE(second);
                RestlessPlayer player(rate);
                for (const std::string& name : {first, second})
                    name == "back" ? player.goBack() : player.touch(name);
                player.checkMenuAnswers();
            }
}

TEST_CASE("The back key closes the settings and the store, and does nothing else") {
    for (const float rate : kRates)
        for (const std::string window : {"SETTINGS", "IAP_SHOP"}) {
            CAPTURE(rate);
            CAPTURE(window);
            RestlessPlayer player(rate);
            player.touch(window);
            player.wait(2);
            CHECK_FALSE(isComponentOn(player.world.master(), "MainMenu_Component"));
            player.goBack();
            player.wait(2);
            CHECK(player.menu().takesTouches());
            CHECK(isComponentOn(player.world.master(), "MainMenu_Component"));
        }
}

TEST_CASE("Signals in odd order and twice in a frame leave the menu answering") {
    const char* const orders[][4] = {{"TO HANGAR", "TO MAP", "TO HANGAR", "TO MAP"},
                                     {"TO MAP", "TO HANGAR", "TO HANGAR", "AS_C"},
                                     {"SST", "SST", "CCW", "HC_Out"},
                                     {"EQUIPED_HELIC", "TO HANGAR", "EQUIPED_HELIC_FAST", "HC_in"},
                                     {"TO HANGAR", "CCW", "CCW", "TO MAP"}};
    for (const float rate : kRates)
        for (const auto& order : orders) {
            CAPTURE(rate);
            CAPTURE(std::string(order[0]));
            CAPTURE(std::string(order[1]));
            RestlessPlayer player(rate);
            for (const char* signal : order) sendSignal(player.menu(), signal);
            player.checkMenuAnswers();
        }
}

TEST_CASE("A button that was touched last never becomes the chosen stage") {
    RestlessPlayer player(60);
    player.touch("next");
    sendSignal(player.menu(), "SST");
    CHECK(player.chosen() == "1");
    player.checkMenuAnswers();
}

TEST_CASE("A restless finger never gets the menu stuck") {
    const char* const buttons[] = {"SETTINGS",   "IAP_SHOP",           "to_hangar", "to_MAP",
                                   "to_boostUp", "CLOSE_BOOSTUOGRADE", "next",      "prev",
                                   "FACEBOOK",   "ChalangesButton",    "0",         "GAME_CENTRE"};
    for (uint32_t seed = 1; seed <= 60; seed++) {
        CAPTURE(seed);
        Random random(seed);
        const auto pick = [&](int count) { return random.between(0, count - 1); };
        RestlessPlayer player(kRates[seed % 3]);
        std::string done;
        for (int act = 0; act < 25 && player.inMenu(); act++) {
            const char* button = buttons[pick(std::ssize(buttons))];
            const int way = pick(9);
            done += std::to_string(way) + button + " ";
            if (way == 0) player.goBack();
            if (way == 1) player.press(button);  // and holds it
            const bool upright = way == 2 && pick(2) == 0;
            if (way == 2) player.stage.setScreen(upright ? 540 : 960, upright ? 960 : 540);
            if (way == 3 || way == 4)
                player.tapAt({static_cast<float>(pick(540)), static_cast<float>(pick(540))});
            if (way >= 5) player.touch(button);
            player.step(pick(4));
            if (pick(3) == 0) player.wait(0.4f);
        }
        CAPTURE(done);
        player.stage.setScreen(540, 960);
        player.checkMenuAnswers();
    }
}

TEST_CASE("A finger held from the title into the map, and through a pause, is let go of") {
    for (const float rate : kRates) {
        CAPTURE(rate);
        TestStage stage;
        stage.world.loadScene("start");
        stage.press({270, 480});
        for (float time = 0; time < 6; time += 1 / rate) stage.step(1 / rate);
        stage.world.pause(true);
        stage.step(1 / rate);
        stage.world.pause(false);
        stage.release();
        for (float time = 0; time < 1; time += 1 / rate) stage.step(1 / rate);
        const MainMenu* menu = graphOn<MainMenu>(stage.world.master());
        REQUIRE(menu);
        CHECK(menu->takesTouches());
        CHECK(menu->screen == MainMenu::map);
        CHECK(stage.world.log.errors() == nothing);
    }
}
