// Films the flight while the player wants it, and leaves the pauses out.
#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "services/EverplayS.h"
#include "stage_interface/INGAME_GUI_PREPARE.h"

bool INGAME_GUI_PREPARE::wantsFilm() const { return world().preferences().flag("RECORD"); }

// The pause menu's switch; without a service there is none.
void INGAME_GUI_PREPARE::showFilmSwitch() {
    const bool films = shared<EverplayS>().service;
    const auto show = [](ObjectRef button, bool on) {
        on ? switchOn(button, Depth::withDescendants) : switchOff(button, Depth::withDescendants);
    };
    show(startsFilming_, films && !wantsFilm());
    show(endsFilming_, films && wantsFilm());
}

void INGAME_GUI_PREPARE::startFilm() {
    if (wantsFilm()) shared<EverplayS>().starRecord();
}

void INGAME_GUI_PREPARE::pauseFilm() {
    filmWasOff_ = !wantsFilm();
    if (!filmWasOff_) shared<EverplayS>().pauseRecord();
}

void INGAME_GUI_PREPARE::goOnFilming() {
    EverplayS& film = shared<EverplayS>();
    if (wantsFilm() && filmWasOff_) {
        film.starRecord();
        film.startRandScreenShot();
    } else if (wantsFilm()) {
        film.resumeRecord();
    } else if (!filmWasOff_) {
        film.stopRecord();
        film.setMeta(read(profile_, &PlayerDATA::SCORES),
                     read(profile_, &PlayerDATA::STAGE_NUMBER));
    }
}
