#include "menu/BoostPanel.h"

#include "engine/animation.h"
#include "graph/library.h"
#include "hangar/BOOST_UPGRADESHOP.h"
#include "services/FlurryMain.h"

BoostPanel::BoostPanel(MainMenu& menu, PanelButtons& buttons) : menu_(menu), buttons_(buttons) {
    menu.onStart([this] { park(); });
    buttons.add("to_boostUp", [this](ObjectRef button) { open(button); });
    buttons.add("CLOSE_BOOSTUOGRADE", [this](ObjectRef button) { close(button); });
    buttons.add("BUY_UPGRADE", [this](ObjectRef button) { buy(button); });
}

void BoostPanel::park() {
    setLocalPosition(menu_.Z_BoostsUpgrade, {0, 99999, -253});
    switchOff(closeButton_, Depth::withDescendants);
}

void BoostPanel::open(ObjectRef button) {
    setLocalPosition(menu_.Z_BoostsUpgrade, {0, 0, -253});
    if (auto* clips = ownerOn<Animation>(menu_.Z_BoostsUpgrade)) clips->play("PANEL COMES");
    switchOn(closeButton_, Depth::withDescendants);
    switchOff(sale_);  // it would show beside the cross; its controller brings it back
    open_ = true;
    menu_.world().shared<FlurryMain>().BoostUpgradeTap(0);
    buttons_.answer(button);
}

void BoostPanel::close(ObjectRef button) {
    open_ = false;
    buttons_.answer(button, "PRESS_FX_CLOSE");
    park();
}

void BoostPanel::buy(ObjectRef button) {
    const ObjectRef boost = parentOf(button);
    sendSignal(menu_, "UP", boost);
    menu_.world().shared<FlurryMain>().BoostUpgradeProdTap(
        toInt(menu_.chosenStage()), read(boost, &BOOST_UPGRADESHOP::NAME), 0);
    buttons_.answer(button, "PRESS_FX_SMALL");
}
