#include "units/turrets/Unit_Projector.h"

static const GraphType<Unit_Projector> type{"Unit_Projector"};

static constexpr float kRange = 1200;

Unit_Projector::Unit_Projector() {
    onStart([this] { begin(); }, On::master);
    onPerFrame([this] { follow(); });
    onContact(UnitCollider, {.begins = [this](ObjectRef by) { hit(by); }});
}

void Unit_Projector::begin() {
    fullHealth_ = Health;
    bar_.spawn(own(), own());
}

void Unit_Projector::setUp() {
    lamp_ = childNamed(own(), "Prog");
    if (!lamp_) return tellMissing(*this, "a child \"Prog\"");
    if (!childNamed(lamp_, "RayCastDir"))
        return tellMissing(*this, "\"RayCastDir\" below \"Prog\"");
    spot_ = childNamed(own(), "AimSpot");
    if (!spot_) return tellMissing(*this, "a child \"AimSpot\"");
    const Vec3 place = positionOf(own());
    setPosition(spot_, {place.x, 0, place.z});
    face(lamp_, spot_);
    UnitCollider = collider_.at(own(), "", "GroundUnitCollider");
}

// Until a zone of the stage switches it on again.
void Unit_Projector::fallAsleep() {
    setParent(UnitCollider, own());
    sleep();
}

void Unit_Projector::follow() {
    bar_.face(camera_);
    if (!spot_ || !helicopter_ || distanceBetween(own(), helicopter_) >= kRange) return;
    face(lamp_, spot_);
    glide_.begin(positionOf(spot_), positionOf(helicopter_), 1);
}

void Unit_Projector::hit(ObjectRef by) {
    Health = wrapSubtract(Health, damageOf(by));
    if (Health <= 0) return die();
    bar_.show(Health, fullHealth_);
    if (hasTag(by, "deactivate")) destroy(own());
}

void Unit_Projector::die() {
    if (!alive_.pass()) return;  // several shots in one step
    destroy(UnitCollider);
    spawn(*this, "", DeathExplosionType, own());
    spawn(*this, "", Bonus, own());
    destroy(own());
}
