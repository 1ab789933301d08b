#pragma once
// The back key: it closes what lies over the menu's screen, or leads one screen back; on the map it
// asks whether to leave the game.
#include "menu/BoostPanel.h"
#include "menu/MissionsWindow.h"
#include "menu/QuitWindow.h"
#include "menu/WeaponShop.h"

class BackKey {
public:
    BackKey(MainMenu& menu, BoostPanel& boosts, WeaponShop& weaponShop, MissionsWindow& missions,
            QuitWindow& quit);

private:
    void feel();
    void goBack();

    MainMenu& menu_;
    BoostPanel& boosts_;
    WeaponShop& weaponShop_;
    MissionsWindow& missions_;
    QuitWindow& quit_;
    bool isOurs_ = false;  // not the press that closed a window over the menu
};
