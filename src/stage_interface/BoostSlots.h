#pragma once
// The places for bought boosts. Better helicopters have more of them open.
#include "stage_interface/INGAME_GUI_PREPARE.h"

class Assets;

class BoostSlots {
public:
    explicit BoostSlots(INGAME_GUI_PREPARE& display) : display_(display) {}

    void open();  // those of the helicopter that flies, one in each frame
    // How many a helicopter has, for whoever shows it before the flight; 0: unknown.
    static int of(const std::string& helicopter, const Assets& assets);

private:
    void openOrLock(ObjectRef slot);

    INGAME_GUI_PREPARE& display_;
    int open_ = 0;
    ForEach<ObjectRef> walk_{display_, [this](ObjectRef slot) { openOrLock(slot); }};
};
