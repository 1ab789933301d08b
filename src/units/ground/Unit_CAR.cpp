#include "units/ground/Unit_CAR.h"

static const GraphType<Unit_CAR> type{"Unit_CAR"};

Unit_CAR::Unit_CAR() {
    onSignal("secS", [this] { fireSecond(); });
    onSignal("MOVE", [this] {
        if (CAN_SHOOT) drive_.start();
    });
}

void Unit_CAR::setUp() {
    UnitCollider = hitBoxOf(*this);
    if (!drive_.prepare(SPEED)) return;
    muzzles_ = childrenTagged(own(), "shootlocator", Depth::withDescendants);
    if (muzzles_.empty()) return tellMissing(*this, "a muzzle tagged \"shootlocator\"");
    if (!ONLY_PLATFORM) {
        gun_ = childTagged(own(), "gun", Depth::withDescendants);
        if (!gun_) return tellMissing(*this, "a part tagged \"gun\"");
    }
    if (!findLooks()) return;
    if (ONLY_PLATFORM)
        turrets_ = childrenTagged(own(), "G_SLOT");
    else
        ShowDamage_On.push_back(gun_);
    makeReady();
    if (SPAWNED)
        spawned_.begin(SPAWNED_SHOOT_DELAY);
    else
        sleep();
}

void Unit_CAR::frame() {
    PathUnit::frame();
    face(gun_, helicopter_, LockAxis::y);
    if (setOut_.pass() && !destroyed()) setOut();
}

void Unit_CAR::setOut() {
    if (!ONLY_PLATFORM) sendSignal(*this, "SD");
    if (drive_.isStatic()) return;
    sendSignal(*this, "MOVE");
    beforeTurrets_.begin(2);
}
