#pragma once
// The menu as it is, opened on the hangar, with a hub that only listens.
#include "core/CoinFile.h"
#include "menu/MainMenu.h"
#include "stage.h"
#include "support/ear.h"

class HangarStage : public TestStage {
public:
    // What the preferences hold before enter() is what the player comes with.
    explicit HangarStage(int coins = 0, int rank = 0);
    void enter();
    void openWeapons();

    Vec2 pixelOf(ObjectRef button, std::string_view camera = "MainShopCamera");
    void tap(ObjectRef button, std::string_view camera = "MainShopCamera");

    ObjectRef weapon(std::string_view name) { return world.find(name); }
    std::vector<std::string> weapons(const std::string& kind);  // "G" or "M", in the shop's order
    ObjectRef helicopter(int place);
    ObjectRef button(ObjectRef item, std::string_view name);  // none while it is hidden
    int coins() { return world.shared<CoinFile>().coins(); }
    Preferences& kept() { return world.preferences(); }
    MainMenu& menu() { return *graphOn<MainMenu>(world.master()); }

    Ear* hub = nullptr;
};
