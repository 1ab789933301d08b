#include "units/turrets/Unit_Building.h"

static const GraphType<Unit_Building> type{"Unit_Building"};

Unit_Building::Unit_Building() {
    onStart([this] { begin(); }, On::master);
}

void Unit_Building::begin() {
    fullHealth_ = Health;
    bar_.spawn(own(), own());
}

void Unit_Building::setUp() {
    bar_.face(camera_);
    UnitCollider = collider_.at(own(), "", "GroundUnitCollider");
}

// Until a zone of the stage switches it on again.
void Unit_Building::fallAsleep() {
    setParent(UnitCollider, own());
    ruin_ = childTagged(own(), "DeathBody");
    sleep();
}

void Unit_Building::survived(ObjectRef by) {
    bar_.show(Health, fullHealth_);
    if (hasTag(by, "deactivate")) leaving_.begin();
}

void Unit_Building::die() {
    destroy(UnitCollider);
    explode(*this, DeathExplosionType);
    bonuses_.drop(Bonus, Bonus_COUNT, own());
    leaving_.begin();
}

void Unit_Building::leaveRuin() {
    setParent(ruin_, units_);
    setPosition(ruin_, positionOf(own()));
    destroy(own());
}
