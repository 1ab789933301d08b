#pragma once
// Lays the display out for the shape of the screen, also when the phone is turned in flight.
#include "stage_interface/INGAME_GUI_PREPARE.h"

class ScreenLayout {
public:
    explicit ScreenLayout(INGAME_GUI_PREPARE& display) : display_(display) {}

    void choose();
    void followScreen();

private:
    INGAME_GUI_PREPARE& display_;
    ClipPlay clip_{display_};
};
