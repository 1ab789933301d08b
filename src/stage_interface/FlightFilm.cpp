#include "stage_interface/FlightFilm.h"

#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "services/EverplayS.h"

bool FlightFilm::wanted() const { return display_.world().preferences().flag("RECORD"); }

// Without a service there is none.
void FlightFilm::showSwitch() {
    const bool films = display_.world().shared<EverplayS>().service;
    switchObject(starts_, films && !wanted(), Depth::withDescendants);
    switchObject(ends_, films && wanted(), Depth::withDescendants);
}

void FlightFilm::start() {
    if (wanted()) display_.world().shared<EverplayS>().starRecord();
}

void FlightFilm::pause() {
    wasOff_ = !wanted();
    if (!wasOff_) display_.world().shared<EverplayS>().pauseRecord();
}

void FlightFilm::goOn() {
    EverplayS& film = display_.world().shared<EverplayS>();
    if (wanted() && wasOff_) {
        film.starRecord();
        film.startRandScreenShot();
    } else if (wanted()) {
        film.resumeRecord();
    } else if (!wasOff_) {
        film.stopRecord();
        film.setMeta(read(profile_, &PlayerDATA::SCORES),
                     read(profile_, &PlayerDATA::STAGE_NUMBER));
    }
}
