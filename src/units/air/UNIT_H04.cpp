#include "units/air/UNIT_H04.h"

static const GraphType<UNIT_H04> type{"UNIT_H04"};

void UNIT_H04::setUp() {
    if (!Z_GUN) tellMissing(*this, "its gun Z_GUN");
    gunMuzzle_ = childTagged(Z_GUN, "shootlocator");
    if (!gunMuzzle_) gunMuzzle_ = Z_GUN;
    hasGears_ = bool(Z_GEAR1);
}

void UNIT_H04::glideIn() {
    glide(SHOW_OFFSET, TIME_TO_SHOW);
    gearsIn_.begin(90, 0, 1.4f, {.smooth = true});
}

void UNIT_H04::fireGun() {
    const ObjectRef shot = spawn(*this, "Bullets", BULLET_TYPE_2, gunMuzzle_);
    setAngles(shot, {0, anglesOf(gunMuzzle_).y, 0});  // level
    gunBurst_.shot(5, SHOOT_DELAY);
}

void UNIT_H04::flyOff() {
    setParent(own(), units_);  // the player leaves it behind
    ScriptedHelicopter::flyOff();
    gearsOut_.begin(0, 70, 0.6f, {.smooth = true});
}

void UNIT_H04::fly() {
    face(Z_GUN, helicopter_, LockAxis::y);
    ScriptedHelicopter::fly();
    if (!leaving() || !hasGears_) return;
    for (const ObjectRef& gear : {Z_GEAR2, Z_GEAR1}) {
        const Vec3 angles = anglesOf(gear);
        setAngles(gear, {gearAngle_, angles.y, angles.z});
    }
}
