// Missiles fly in salvos at targets on the ground; each one needs a target in sight.
#include "player/PlayerControls.h"
#include "projectiles/_AirGoundRocketSimple.h"

void PlayerControls::aimMissile() {
    ObjectRef target = ray(*this, geometry_, nearSight_, maskOf(layer::aims)).object;
    if (!target) target = ray(*this, geometry_, farSight_, maskOf(layer::aims)).object;
    if (!target) return missileRetry_.begin(0.2f);
    missileAim_ = positionOf(target);
    setPosition(missileMark_, missileAim_);
    sendSignal(*this, "ShootMISS");
}

void PlayerControls::launch() {
    const ObjectRef launcher = randomEntry(*this, launchers_);
    const ObjectRef missile = spawn(*this, "", MISS_VISUAL_PREFAB, launcher);
    write(missile, &AirGoundRocketSimple::ROCKET_DAMAGE, shotDamage(MISS_DAMAGE));
    face(missile, missileAim_);
    missileSound_.random(master(), missileSounds_.clips, missileSounds_.volume);
    missilePause_.begin(MISS_SHOOT_INTERVAL);
}

void PlayerControls::countLaunch() {
    launched_++;
    if (launched_ == MISS_BULLETS_COUNT)
        reload_.begin(MISS_RELOAD_TIME);
    else if (launched_ < MISS_BULLETS_COUNT)
        sendSignal(*this, "AGCheck");
}

void PlayerControls::beginSalvo() {
    launched_ = 0;
    sendSignal(*this, "AGCheck");
}
