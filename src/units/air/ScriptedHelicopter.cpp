#include "units/air/ScriptedHelicopter.h"

void ScriptedHelicopter::react() {
    onStart([this] { begin(); });
    onPerFrame([this] { fly(); });
    onSignal("SHOW", [this] { glideIn(); });
    onSignal("SHOOT", [this] { shoot(); });
    onSignal("MOVE", [this] { changeSides(); });
    onSignal("AWAY", [this] { flyOff(); });
}

void ScriptedHelicopter::begin() {
    if (!Z_MESH) tellMissing(*this, "its body Z_MESH");
    if (!Z_COLLIDER) tellMissing(*this, "its collider Z_COLLIDER");
    setParent(own(), frame_);
    life_.begin();
}

void ScriptedHelicopter::ready() {
    quarter_ = RELOAD_TIME / 4;
    setUp();
    sendSignal(*this, "SHOW");
}

void ScriptedHelicopter::glide(float depth, float seconds) {
    glide_.begin(localPositionOf(own()).z, depth, seconds, {.smooth = true});
}

void ScriptedHelicopter::setDepth(float depth) {
    const Vec3 place = localPositionOf(own());
    setLocalPosition(own(), {place.x, place.y, depth});
}

void ScriptedHelicopter::shoot() {
    if (holdsFire()) return afterBurst_.begin(0.5f);
    spawn(*this, "Bullets", BULLET_TYPE, muzzle());
    if (++shots_ < BULLETS_COUNT)
        nextShot_.begin(SHOOT_DELAY);
    else if (shots_ == BULLETS_COUNT)
        afterBurst_.begin(0.5f);
}

void ScriptedHelicopter::burstOver() {
    sendSignal(*this, "MOVE");
    shots_ = 0;
}

void ScriptedHelicopter::changeSides() {
    if (++moves_ == SHOOTS_TO_GO_AWAY) return sendSignal(*this, "AWAY");
    if (moves_ > SHOOTS_TO_GO_AWAY) return;
    const Vec3 place = localPositionOf(own());
    const bool toTheLeft = place.x > 0;
    const float x = world().random.between(100.f, 150.f);
    depth_ = depthOfCrossing(place.z);
    crossing_.begin(place.x, toTheLeft ? -x : x, RELOAD_TIME, {.smooth = true});
    tilt_.begin(toTheLeft ? -ROTATION_ANGLE : ROTATION_ANGLE, quarter_);
    crossing();
}

void ScriptedHelicopter::setSide(float x) { setLocalPosition(own(), {x, 0, depth_}); }

// The first shot of a burst still leaves from where the last step had brought it.
void ScriptedHelicopter::crossed() {
    sendSignal(*this, "SHOOT");
    setSide(crossing_.value());
}

void ScriptedHelicopter::flyOff() { away_.begin(); }

void ScriptedHelicopter::fly() { away_.frame(); }
