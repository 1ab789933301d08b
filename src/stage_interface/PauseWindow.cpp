#include "stage_interface/PauseWindow.h"

#include "core/standstill.h"
#include "engine/visuals/panels.h"
#include "graph/library.h"
#include "player/PlayerControls.h"

void PauseWindow::putAway() {
    fade(0);
    shown_ = localPositionOf(buttons_);
    hidden_ = shown_ + Vec3{0, 700, 0};
    switchOff(display_.PAUSE_MENU, Depth::withDescendants);
}

void PauseWindow::noteFocus() {
    const ObjectRef master = display_.master();
    // While a lesson holds the helicopter, nobody could end the pause.
    const bool held =
        graphOn<PlayerControls>(master) && !isComponentOn(master, "PlayerControls_Component");
    if (heedsFocus_ && !held) sendSignal(display_, "SET PAUSE");
}

void PauseWindow::open() {
    if (held_.lasts() || fadeIn_.running()) return;  // it is on already
    World& world = display_.world();
    fadeOut_.stop();
    buttonsOut_.stop();
    switchOn(display_.PAUSE_MENU, Depth::withDescendants);
    display_.RECORD = world.preferences().flag("RECORD", true);
    sendSignal(display_, "SET RECORD");
    sendSignal(display_, "CONTROLS");
    sendSignal(display_, "SET MM DATA");
    sound_.begin(display_.own(), display_.sPauseIn);
    buttonsIn_.begin(hidden_, shown_, slideTime(), {.smooth = true});
    fadeIn_.begin(0, 1, slideTime(), {.smooth = true});
    film_.pause();
}

void PauseWindow::stopClock() {
    held_.begin(display_.world().clock, kPauseSpeed);
    write(display_.master(), &PlayerControls::GamePaused, true);
}

void PauseWindow::resume() {
    fadeIn_.stop();  // the clock must not stop any more
    buttonsIn_.stop();
    sound_.begin(display_.own(), display_.sPauseOut);
    held_.end();
    fadeOut_.begin(1, 0, slideTime(), {.smooth = true});
    buttonsOut_.begin(shown_, hidden_, slideTime(), {.smooth = true});
}

// In game time, whatever its speed is now.
float PauseWindow::slideTime() const { return display_.world().clock.scale() * 0.05f; }

void PauseWindow::close() {
    switchOff(display_.PAUSE_MENU, Depth::withDescendants);
    film_.goOn();
}

void PauseWindow::fade(float alpha) { write(display_.PAUSE_MENU, &PanelAlpha::alpha, alpha); }

void PauseWindow::moveButtons(Vec3 place) { setLocalPosition(buttons_, place); }
