// The pause: a menu opens, the game stands still behind it and goes on at the speed it had.
#include "core/standstill.h"
#include "engine/visuals/panels.h"
#include "player/steering_choice.h"
#include "services/FlurryMain.h"
#include "services/Flurry_dataCollection.h"
#include "stage_interface/INGAME_GUI_PREPARE.h"

void INGAME_GUI_PREPARE::noteFocus() {
    const auto* player = graphOn<PlayerControls>(master());
    // While a lesson holds the helicopter, nobody could end the pause.
    const bool held = player && !isComponentOn(master(), "PlayerControls_Component");
    if (heedsFocus_ && !held) sendSignal(*this, "SET PAUSE");
}

void INGAME_GUI_PREPARE::pause() {
    if (held_.lasts() || menuFadeIn_.running()) return;  // it is on already
    menuFadeOut_.stop();
    buttonsOut_.stop();
    menuTime_ = world().clock.scale() * 0.05f;
    switchOn(PAUSE_MENU, Depth::withDescendants);
    RECORD = world().preferences().flag("RECORD", true);
    sendSignal(*this, "SET RECORD");
    sendSignal(*this, "CONTROLS");
    sendSignal(*this, "SET MM DATA");
    menuSound_.begin(own(), sPauseIn);
    buttonsIn_.begin(buttonsHidden_, buttonsShown_, menuTime_, {.smooth = true});
    menuFadeIn_.begin(0, 1, menuTime_, {.smooth = true});
    pauseFilm();
}

void INGAME_GUI_PREPARE::stopClock() {
    held_.begin(world().clock, kPauseSpeed);
    write(master(), &PlayerControls::GamePaused, true);
}

void INGAME_GUI_PREPARE::resume() {
    menuFadeIn_.stop();  // the clock must not stop any more
    buttonsIn_.stop();
    menuSound_.begin(own(), sPauseOut);
    held_.end();
    menuTime_ = world().clock.scale() * 0.05f;  // which may have changed meanwhile
    menuFadeOut_.begin(1, 0, menuTime_, {.smooth = true});
    buttonsOut_.begin(buttonsShown_, buttonsHidden_, menuTime_, {.smooth = true});
}

void INGAME_GUI_PREPARE::closeMenu() {
    switchOff(PAUSE_MENU, Depth::withDescendants);
    goOnFilming();
}

void INGAME_GUI_PREPARE::fadeMenu(float alpha) { write(PAUSE_MENU, &PanelAlpha::alpha, alpha); }

void INGAME_GUI_PREPARE::moveButtons(Vec3 place) { setLocalPosition(menuButtons_, place); }

void INGAME_GUI_PREPARE::showControls() {
    if (const auto drags = applySteering(*this, touchMark_, relativeMark_))
        shared<FlurryMain>().GamePlayConfigControlChoose(read(hub_, &Flurry_dataCollection::s_n),
                                                         *drags ? 1 : 0);
}
