#include "menu/MissionsWindow.h"

#include "graph/library.h"
#include "services/FlurryMain.h"

MissionsWindow::MissionsWindow(MainMenu& menu, PanelButtons& buttons)
    : menu_(menu),
      buttons_(buttons),
      slidesIn_(menu, {.bound = [this](Vec3 place) { setLocalPosition(window_, place); }}),
      slidesOut_(menu, {.bound = [this](Vec3 place) { setLocalPosition(window_, place); }}) {
    menu.onStart([this] { setLocalPosition(window_, kParked); });
    menu.onSignal("CCW", [this] {
        if (open_) close({});
    });
    buttons.add("ChalangesButton", [this](ObjectRef button) { toggle(button); });
    buttons.add("skip", [this](ObjectRef button) { skip(button); });
    buttons.add("skipMenu", [this](ObjectRef button) {
        if (const ObjectRef mission = parentOf(button)) sendSignal(menu_, "SKIP_BUY", mission);
        buttons_.answer(button, "PRESS_FX_SMALL");
    });
}

void MissionsWindow::lock() {
    switchOn(lock_, Depth::withDescendants);
    locked_ = true;
    sendSignal(menu_, "CCW");
}

void MissionsWindow::unlock() {
    switchOff(lock_, Depth::withDescendants);
    locked_ = false;
}

void MissionsWindow::toggle(ObjectRef button) {
    menu_.world().shared<FlurryMain>().BrifTap(0);
    if (open_)
        close(button);
    else if (locked_)
        menu_.busy = false;
    else
        open(button);
}

void MissionsWindow::open(ObjectRef button) {
    slidesIn_.begin(kParked, kShown, kSeconds, {.smooth = true});
    tiltsAway_.begin(strip_, -kTilt, {1, 0, 0}, kSeconds);
    if (window_) sendSignal(menu_, "UPDATE", window_);
    open_ = true;
    buttons_.answer(button);
}

void MissionsWindow::close(ObjectRef button) {
    slidesOut_.begin(kShown, kParked, kSeconds, {.smooth = true});
    tiltsBack_.begin(strip_, kTilt, {1, 0, 0}, kSeconds);
    open_ = false;
    buttons_.answer(button, "PRESS_FX_CLOSE_G");
}

void MissionsWindow::skip(ObjectRef button) {
    const ObjectRef mission = parentOf(button);
    if (mission) sendSignal(menu_, "SKIP", mission);
    buttons_.answer(button, "PRESS_FX_SMALL");
    menu_.world().shared<FlurryMain>().BrifMiniMisSkip(toInt(menu_.chosenStage()), nameOf(mission));
}
