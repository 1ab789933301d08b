// The gun fires by itself at whatever the helicopter faces.
#include <algorithm>

#include "core/GlobalVariables.h"
#include "engine/visuals/particles.h"
#include "graph/library.h"
#include "player/Weapons.h"

void Weapons::sendSignal(const char* signal) const { ::sendSignal(player_, signal); }

// The damage of a shot, half to even.
int Weapons::shotDamage(int damage) const {
    return toInt(static_cast<float>(damage) * player_.DAMAGE_MULTIPLIER);
}

void Weapons::aimGun() {
    const auto sees = [this](const ObjectRef& from, const ObjectRef& to) {
        player_.Aim = ray(player_, from, to, maskOf(layer::aims)).object;
        return bool(player_.Aim);
    };
    if (!sees(helicopter_, airSight_) && !sees(geometry_, nearSight_) &&
        !sees(geometry_, farSight_))
        gunRetry_.begin(0.1f);
    else if (!player_.PlayerDestroyed)
        fire();
}

// On a very slow phone a frame is longer than the pause between two shots.
void Weapons::fire() {
    const float interval = player_.GUN_SHOOT_INTERVAL;
    float pause = 0;
    do {
        shoot();
        pause = gunRhythm_.untilNext(player_.world().clock, interval);
    } while (pause == 0 && interval > 0);
    gunPause_.begin(pause);
}

void Weapons::shoot() {
    const ObjectRef master = player_.master();
    const Vec3 muzzle = positionOf(randomEntry(player_, muzzles_));
    gunSound_.random(master, gunSounds_.clips, gunSounds_.volume);
    const ObjectRef bullet = spawnAt(player_, "", player_.GUN_VISUAL_PREFAB, muzzle, {}, bullets_);
    setPosition(muzzleFlash_, muzzle);
    write(muzzleFlash_, &ParticleSystem::rate, 10);
    write(bullet, &GlobalVariables::Damage, shotDamage(player_.GUN_DAMAGE));
    face(bullet, positionOf(player_.Aim));
    turnBy(bullet, {0, player_.world().random.between(-1.f, 1.f), 0});
}

float Weapons::Rhythm::untilNext(const Clock& clock, float pause) {
    const double now = clock.time();
    due_ = std::max(due_, now - clock.delta()) + pause;
    return static_cast<float>(std::max(due_ - now, 0.0));
}

void Weapons::endShot() {
    write(muzzleFlash_, &ParticleSystem::rate, 0);
    if (!holdsFire_) aimGun();
}

// Once a second: no weapon fires while the helicopter is steered into the top of the screen.
void Weapons::checkHeight() {
    if (view_.pixelOf(positionOf(goalAhead_)).y > view_.height() * 0.85f) {
        holdsFire_ = true;
    } else if (holdsFire_) {
        holdsFire_ = false;
        sendSignal("AGCheck");
        sendSignal("EnableGUN");
    }
    heightCheck_.begin(1);
}
