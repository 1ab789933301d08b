// The gun fires by itself at whatever the helicopter faces.
#include "core/GlobalVariables.h"
#include "engine/camera.h"
#include "engine/visuals/particles.h"
#include "player/PlayerControls.h"

// The damage of a shot, half to even.
int PlayerControls::shotDamage(int damage) const {
    return toInt(static_cast<float>(damage) * DAMAGE_MULTIPLIER);
}

void PlayerControls::aimGun() {
    const auto sees = [this](const ObjectRef& from, const ObjectRef& to) {
        Aim = ray(*this, from, to, maskOf(layer::aims)).object;
        return bool(Aim);
    };
    if (!sees(helicopter_, airSight_) && !sees(geometry_, nearSight_) &&
        !sees(geometry_, farSight_))
        gunRetry_.begin(0.1f);
    else if (!PlayerDestroyed)
        fire();
}

void PlayerControls::fire() {
    const Vec3 muzzle = positionOf(randomEntry(*this, muzzles_));
    gunSound_.random(master(), gunSounds_.clips, gunSounds_.volume);
    const ObjectRef bullet = spawnAt(*this, "", GUN_VISUAL_PREFAB, muzzle, {}, bullets_);
    setPosition(muzzleFlash_, muzzle);
    write(muzzleFlash_, &ParticleSystem::rate, 10);
    write(bullet, &GlobalVariables::Damage, shotDamage(GUN_DAMAGE));
    face(bullet, positionOf(Aim));
    turnBy(bullet, {0, world().random.between(-1.f, 1.f), 0});
    gunPause_.begin(GUN_SHOOT_INTERVAL);
}

void PlayerControls::endShot() {
    write(muzzleFlash_, &ParticleSystem::rate, 0);
    if (!holdsFire_) aimGun();
}

// Once a second: no weapon fires while the helicopter is steered into the top of the screen.
void PlayerControls::checkHeight() {
    const Camera* camera = gameCamera();
    if (camera && camera->toPixels(target_).y > screenHeight() * 0.85f) {
        holdsFire_ = true;
    } else if (holdsFire_) {
        holdsFire_ = false;
        sendSignal(*this, "AGCheck");
        sendSignal(*this, "EnableGUN");
    }
    heightCheck_.begin(1);
}
