#pragma once
// Films the flight while the player wants it, and leaves the pauses out.
#include "stage_interface/INGAME_GUI_PREPARE.h"

class FlightFilm {
public:
    explicit FlightFilm(INGAME_GUI_PREPARE& display) : display_(display) {}

    void showSwitch();  // in the pause menu
    void start();
    void pause();
    void goOn();  // or begins, or ends: what the player chose in the pause

private:
    bool wanted() const;

    INGAME_GUI_PREPARE& display_;
    NamedObject profile_{display_, "_PlayerDATA"}, starts_{display_, "ON_rec"},
        ends_{display_, "OFF_rec"};
    bool wasOff_ = false;  // at the last pause
};
