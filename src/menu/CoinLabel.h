#pragma once
// The player's coins at the top of the menu.
#include "core/Purse.h"
#include "menu/MainMenu.h"

class CoinLabel {
public:
    explicit CoinLabel(MainMenu& menu);

private:
    MainMenu& menu_;
    Purse purse_{menu_};
};
