#pragma once
// The pause menu shows how far the stage's missions are.
#include "stage_interface/INGAME_GUI_PREPARE.h"

class PauseMissions {
public:
    explicit PauseMissions(INGAME_GUI_PREPARE& display) : display_(display) {}
    void show();

private:
    INGAME_GUI_PREPARE& display_;
};
