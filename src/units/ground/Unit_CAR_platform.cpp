#include "units/ground/Unit_CAR_platform.h"

static const GraphType<Unit_CAR_platform> type{"Unit_CAR_platform"};

void Unit_CAR_platform::setUp() {
    if (!UnitCollider) tellMissing(*this, "its UnitCollider");
    if (!drive_.prepare(SPEED) || !findLooks()) return;
    makeReady();
    if (!SPAWNED) switchComponent(own(), "Unit_CAR_Component", false);
}

void Unit_CAR_platform::frame() {
    PathUnit::frame();
    if (start_.pass() && !drive_.isStatic()) drive_.start();
}
