// Boosts are bought on a panel while the helicopter flies in; better helicopters carry more.
#include <algorithm>

#include "core/_PlayerDATA.h"
#include "engine/animation.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "language/Words.h"
#include "progress/StageTable.h"
#include "stage_interface/INGAME_GUI_PREPARE.h"

static int slotsOf(const std::string& helicopter, const std::vector<std::string>& helicopters) {
    const auto found = std::ranges::find(helicopters, helicopter);
    return found == helicopters.end() ? 0 : static_cast<int>(found - helicopters.begin()) + 1;
}

int INGAME_GUI_PREPARE::slotsOf(const std::string& helicopter, const Assets& assets) {
    return ::slotsOf(helicopter, assets.value<std::vector<std::string>>("STAGE/Camera3dGUI",
                                                                        "HELICOPTERS_LIST"));
}

void INGAME_GUI_PREPARE::openSlots() {
    openSlots_ = ::slotsOf(world().preferences().text("equipedHELIC", "H01"), HELICOPTERS_LIST);
    if (openSlots_ > 0) slotWalk_.begin(BOOST_SLOTS);
}

void INGAME_GUI_PREPARE::openOrLock(ObjectRef slot) {
    if (slotWalk_.index() < openSlots_) return destroy(childNamed(slot, "LOCKED"));
    removeFirst(BOOST_SLOTS, slot);
    destroy(childNamed(slot, "ACTIVE"));
}

void INGAME_GUI_PREPARE::showPanel() {
    switchOn(B_SHOP);
    panelClip_.begin(B_SHOP, kPanelClip);
    const auto begin = [this](const char* part, const char* clip) {
        const ObjectRef object = childNamed(B_SHOP, part, Depth::withDescendants);
        if (auto* animation = ownerOn<Animation>(object)) animation->play(clip);
    };
    begin("TIME LEFT", "TIME TO CHOOSE");
    begin("GO", "GO COMES");
    showExtras();
    if (!shared<StageTable>().offersRevive(read(profile_, &PlayerDATA::STAGE_NUMBER)))
        write(childNamed(B_SHOP, "HINT"), &Label::text,
              shared<Words>().of("NO REVIVE IN THIS STAGE"));
}

void INGAME_GUI_PREPARE::showExtras() {
    switch (read(profile_, &PlayerDATA::STAGE_NUMBER)) {
        case 4:
            switchOn(S4);
            return switchOff(HIDE_SPECIFIC);
        case 7:
            switchOn(S7);
            return switchOff(HIDE_SPECIFIC);
        case 10:
            switchOn(S10);
            return switchOff(HIDE_SPECIFIC);
        case 11:
            return switchOn(S11);
        case 12:
            return switchOn(S12);
        case 13:
            return switchOn(S13);
        case 14:
            return switchOn(S14);
        case 15:
            return switchOn(S15);
        default:
            return switchOn(S_OTHER);
    }
}

// The game nearly stands still then; whoever teaches sets it going again.
void INGAME_GUI_PREPARE::showPanelForLesson() {
    switchOn(B_SHOP);
    lessonOpens_.begin(B_SHOP, kPanelClip);
}

void INGAME_GUI_PREPARE::hidePanel() {
    panelCloses_.begin(B_SHOP, kPanelClip, {.speed = -1});
    showFlightData();
}

void INGAME_GUI_PREPARE::closePanel() {
    switchOff(B_SHOP, Depth::withDescendants);
    startFilm();
}

void INGAME_GUI_PREPARE::showFlightData() {
    flightDataFade_.begin(read(ruler_, &PanelAlpha::alpha), 1, 1, {.smooth = true});
}

void INGAME_GUI_PREPARE::fadeFlightData(float alpha) {
    write(ruler_, &PanelAlpha::alpha, alpha);
    write(pauseButton_, &PanelAlpha::alpha, alpha);
    setAlpha<Label>(scoreLabel_, alpha);
    write(childNamed(scoreLabel_, "PLATE"), &PanelAlpha::alpha, alpha);
    setAlpha<Label>(balance_, 1 - alpha);
    setAlpha<Label>(flightCoins_, alpha);
}

// The last slot is taken: there is nothing more to buy.
void INGAME_GUI_PREPARE::retireButtons() {
    for (const ObjectRef& button : saleButtons()) switchComponent(button, "collider", false);
    buttonFade_.begin(1, 0, 0.25f, {.smooth = true});
}

void INGAME_GUI_PREPARE::fadeButtons(float alpha) {
    for (const ObjectRef& button : saleButtons()) write(button, &PanelAlpha::alpha, alpha);
    write(childNamed(B_SHOP, "FULL"), &PanelAlpha::alpha, 1 - alpha);
}

ObjectList INGAME_GUI_PREPARE::saleButtons() const {
    return {BUY_DRONES, BUY_ARTSTRIKE, BUY_SATELLITE, BUY_AIRSTRIKE, BUY_FLAYERS, BUY_HEAL};
}
