#include "stage/UNIT_SPAWN_WAVES.h"

static const GraphType<UNIT_SPAWN_WAVES> type{"UNIT_SPAWN_WAVES"};

UNIT_SPAWN_WAVES::UNIT_SPAWN_WAVES() {
    onStart([this] { waves_.count(); });
    onSignal("S", [this] { waves_.step("SPAWN_WAVES", own()); });
}
