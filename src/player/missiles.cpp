// Missiles fly in salvos at targets on the ground; each one needs a target in sight.
#include "graph/library.h"
#include "player/Weapons.h"
#include "projectiles/_AirGoundRocketSimple.h"

void Weapons::aimMissile() {
    ObjectRef target = ray(player_, geometry_, nearSight_, maskOf(layer::aims)).object;
    if (!target) target = ray(player_, geometry_, farSight_, maskOf(layer::aims)).object;
    if (!target) return missileRetry_.begin(0.2f);
    missileAim_ = positionOf(target);
    setPosition(missileMark_, missileAim_);
    sendSignal("ShootMISS");
}

void Weapons::launch() {
    const ObjectRef launcher = randomEntry(player_, launchers_);
    const ObjectRef missile = spawn(player_, "", player_.MISS_VISUAL_PREFAB, launcher);
    write(missile, &AirGoundRocketSimple::ROCKET_DAMAGE, shotDamage(player_.MISS_DAMAGE));
    face(missile, missileAim_);
    missileSound_.random(player_.master(), missileSounds_.clips, missileSounds_.volume);
    pauseMissiles(missilePause_, player_.MISS_SHOOT_INTERVAL);
}

void Weapons::pauseMissiles(Delay& pause, float seconds) {
    pause.begin(missileRhythm_.untilNext(player_.world().clock, seconds));
}

void Weapons::countLaunch() {
    launched_++;
    if (launched_ == player_.MISS_BULLETS_COUNT)
        pauseMissiles(reload_, player_.MISS_RELOAD_TIME);
    else if (launched_ < player_.MISS_BULLETS_COUNT)
        sendSignal("AGCheck");
}

void Weapons::beginSalvo() {
    launched_ = 0;
    sendSignal("AGCheck");
}
