#pragma once
// Coins, ranks and a fresh start for whoever tries the game out. Its button "tech" lies out of view
// until somebody moves it into the picture.
#include "core/Purse.h"
#include "interface/Tap.h"
#include "menu/PanelButtons.h"

class DeveloperWindow {
public:
    DeveloperWindow(MainMenu& menu, PanelButtons& buttons);

private:
    void feel();
    void press(const std::string& button);
    void addRank();
    void close();
    void startAnew();

    static constexpr int kCoins = 10000, kRanks = 1;

    MainMenu& menu_;
    Purse purse_{menu_};
    NamedObject window_{menu_, "TECH WINDOW"}, missions_{menu_, "Chalanges"},
        camera_{menu_, "TopPanel_Camera"};
    Tap tap_{menu_, camera_, layer::interface};
};
