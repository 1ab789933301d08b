#include "stage/SPAWN_WAVES_CONTROLLER.h"

static const GraphType<SPAWN_WAVES_CONTROLLER> type{"SPAWN_WAVES_CONTROLLER"};

SPAWN_WAVES_CONTROLLER::SPAWN_WAVES_CONTROLLER() {
    onStart([this] { watchUnits(); });
}

void SPAWN_WAVES_CONTROLLER::watchUnits() {
    if (firstChild(own())) return unitsLeft_.begin(0.5f);
    watchOthers();
}

void SPAWN_WAVES_CONTROLLER::watchOthers() {
    if (SpecialCheck.empty()) return end_.begin(wave_delay);
    others_.begin();
}
