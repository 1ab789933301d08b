// The finger steers: the helicopter flies to it, or moves as it is dragged.
#include "engine/camera.h"
#include "engine/input.h"
#include "player/PlayerControls.h"

namespace {
constexpr float kButtonReach = 10000, kSurfaceReach = 99999;
}

void PlayerControls::feelFinger() {
    if (input().wentDown(key::pointer)) dragAnchored_ = false;  // also while touches don't count
    if (IAP_SHOP || PlayerDestroyed || offerOpen_ || !StartCheksDone || GamePaused) return;
    if (input().wentDown(key::pointer)) beginTouch();
    if (input().isHeld(key::pointer)) steering_ ? steer() : slideOffButton();
    if (input().wasReleased(key::pointer)) endTouch();
    if (input().wasReleased(key::escape)) askForPause();
}

// A touch that begins on a button doesn't steer until the finger leaves it.
void PlayerControls::beginTouch() {
    touchedButton_ = buttonAtFinger(kButtonReach);
    steering_ = !touchedButton_;
}

void PlayerControls::slideOffButton() {
    const ObjectRef button = buttonAtFinger(kButtonReach);
    if (button && button == touchedButton_) return;
    touchedButton_ = {};
    steering_ = true;
}

void PlayerControls::steer() {
    const RayResult surface = surfaceBehind(finger_, kSurfaceReach);
    if (!surface.object) return;
    setPosition(fingerMark_, surface.point);
    RELATIVE_CONTROLS ? followDrag() : flyToFinger();
}

void PlayerControls::flyToFinger() {
    if (orbiting()) setAngles(goal_, {0, anglesOf(orbit_).y, 0});
    setLocalPosition(goal_, localPositionOf(fingerMark_));
    target_ = positionOf(goalAhead_);
}

void PlayerControls::endTouch() {
    steering_ = false;
    const ObjectRef button = buttonAtFinger(kButtonReach);
    if (!button || button != touchedButton_) return;
    if (contains(nameOf(button), "Pause"))
        askForPause();
    else
        sendSignal(*this, "ACTION");
}

void PlayerControls::askForPause() {
    sendSignal(*this, "SET PAUSE", interface_);
    pause_.begin(0.1f);
}

ObjectRef PlayerControls::buttonAtFinger(float reach) const {
    return pointerRay(*this, ownerOn<Camera>(interface_), maskOf(layer::interface), reach).object;
}
