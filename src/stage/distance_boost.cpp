// The distance boost: the stage rushes by, nothing wakes, nothing hurts, until far into the stage.
#include "graph/library.h"
#include "player/PlayerControls.h"
#include "stage/DEFAULT_FOLOWER.h"
#include "stage/_Scrolling.h"

namespace {
constexpr const char* kClip = "DISTANCEBOOSTCAMERA";
constexpr float kBoostSpeed = 1000, kCameraReturns = 4000, kBoostEnds = 5000;
}  // namespace

void Scrolling::askForBoost() {
    sendSignal(*this, "BOOST_DIST_USED", hub_);
    boostStart_.begin(1);
}

void Scrolling::beginBoost() {
    write(FOLOWER_TARGET, &DEFAULT_FOLOWER::ScrollSpeed, kBoostSpeed);
    switchOff(zones_, Depth::withDescendants);
    cameraClip_.begin(cameraShake_, kClip, {.fade = 1});
    protection_.begin(master(), &PlayerControls::BLOCK_DAMAGE, true);
    boosting_ = true;
    squeeze_.begin(1, 0, 0.2f, {.smooth = true});
}

void Scrolling::squeezeButton(float width) { setScale(boostButton_, {width, 1, 1}); }
void Scrolling::dropButton() { destroy(boostButton_); }

void Scrolling::checkBoost(float z) {
    if (!boosting_) return;
    if (cameraToReturn_ && z >= kCameraReturns) {
        cameraToReturn_ = false;
        cameraClip_.begin(cameraShake_, kClip, {.speed = -1});
    } else if (!cameraToReturn_ && z >= kBoostEnds) {
        endBoost();
    }
}

void Scrolling::endBoost() {
    boosting_ = false;
    write(FOLOWER_TARGET, &DEFAULT_FOLOWER::ScrollSpeed, DEFAULT_SPEED);
    write(master(), &PlayerControls::StartCheksDone, true);
    sendSignal(*this, "EnableGUN");
    sendSignal(*this, "AGCheck");
    switchOn(zones_, Depth::withDescendants);
    const ObjectRef shield = spawn(*this, "", "SHIELD", helicopter_);
    setParent(shield, helicopter_);
    shield_.begin(shield, SHIELD_DISTANCE_TIME);
}

void Scrolling::endShield() {
    protection_.end();
    switchComponent(system_, "ACCELEROMETR_CONTROLS_Component", true);
}
