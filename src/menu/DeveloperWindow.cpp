#include "menu/DeveloperWindow.h"

#include "engine/assets.h"
#include "graph/library.h"

DeveloperWindow::DeveloperWindow(MainMenu& menu, PanelButtons& buttons) : menu_(menu) {
    menu.onStart([this] { switchOff(window_); });
    menu.onKeys([this] { feel(); });
    buttons.add("tech", [this, &buttons](ObjectRef button) {
        switchOn(window_, Depth::withDescendants);
        menu_.developerWindow = true;
        buttons.answer(button);
    });
}

void DeveloperWindow::feel() {
    if (!menu_.developerWindow || !menu_.takesTouches()) return;
    if (const ObjectRef button = tap_.tapped()) press(nameOf(button));
}

void DeveloperWindow::press(const std::string& button) {
    if (button == "TECH DONE") return close();
    if (button == "addMoney") return purse_.earn(kCoins);
    if (button == "addRank") return addRank();
    if (button == "RESET_GAME") return startAnew();
    if (button == "FBLOGOUT") menu_.world().loadScene("fb_logout");
}

void DeveloperWindow::close() {
    switchOff(window_, Depth::withDescendants);
    menu_.developerWindow = false;
}

void DeveloperWindow::addRank() {
    auto& kept = menu_.world().preferences();
    kept.set("PLAYER_LEVEL", wrapAdd(kept.integer("PLAYER_LEVEL"), kRanks));
    if (missions_) sendSignal(menu_, "UPDATE", missions_);
}

void DeveloperWindow::startAnew() {
    menu_.world().preferences().clear();
    menu_.world().loadScene(menu_.world().assets().scenes().front());
}
