#pragma once
// The pause menu offers two ways to steer. The chosen one is marked, and the helicopter follows it.
#include "stage_interface/INGAME_GUI_PREPARE.h"

class SteeringChoice {
public:
    explicit SteeringChoice(INGAME_GUI_PREPARE& display) : display_(display) {}
    void apply();

private:
    INGAME_GUI_PREPARE& display_;
    NamedObject hub_{display_, "_GlobalDATA"}, touch_{display_, "touch_controls"},
        drag_{display_, "relative_controls"};
};
