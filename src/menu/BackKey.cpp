#include "menu/BackKey.h"

#include <utility>

#include "engine/input.h"
#include "graph/library.h"

BackKey::BackKey(MainMenu& menu, BoostPanel& boosts, WeaponShop& weaponShop,
                 MissionsWindow& missions, QuitWindow& quit)
    : menu_(menu), boosts_(boosts), weaponShop_(weaponShop), missions_(missions), quit_(quit) {
    menu.onKeys([this] { feel(); });
}

void BackKey::feel() {
    const Input& input = menu_.world().input();
    if (input.wentDown(key::escape)) isOurs_ = !menu_.IAP_SHOP || quit_.isOpen();
    const bool back = input.wasReleased(key::escape) && std::exchange(isOurs_, false);
    if (back && menu_.answers()) goBack();
}

void BackKey::goBack() {
    if (menu_.IAP_SHOP && !quit_.isOpen()) return;  // it is for the window that lies over the menu
    if (boosts_.isOpen())
        boosts_.close();
    else if (weaponShop_.isOpen())
        weaponShop_.goBack();
    else if (menu_.screen == MainMenu::hangar)
        sendSignal(menu_, "TO MAP");
    else if (quit_.isOpen())
        quit_.close();
    else if (missions_.isOpen())
        missions_.close();
    else if (menu_.screen == MainMenu::map)
        quit_.open();
}
