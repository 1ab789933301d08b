#include "stage/_Scrolling.h"

#include "graph/library.h"
#include "stage/DEFAULT_FOLOWER.h"

static const GraphType<Scrolling> type{"_Scrolling"};

Scrolling::Scrolling() {
    onStart([this] { begin(); }, On::master);
    onPerFrame([this] {
        if (ORBIT) return circle();
        follow();
    });
    onSignal("CSPEED", [this] { measurement_.begin(1); });
    onSignal("BOOST_DIST", [this] { askForBoost(); });
}

// The master's start comes before the carrier's, which then still has its cruising speed.
void Scrolling::begin() {
    DEFAULT_SPEED = readBase(FOLOWER_TARGET, &DEFAULT_FOLOWER::ScrollSpeed);
    STAGE_MODE = !findTagged(*this, "CARIER").empty()  ? "CARIER"
                 : !findTagged(*this, "TRAIN").empty() ? "TRAIN"
                                                       : "DEFAULT";
    sendSignal(*this, "CSPEED");
}

void Scrolling::measureSpeed() {
    const float before = measuredZ_;
    measuredZ_ = positionOf(FOLOWER_TARGET).z;
    ScrollSpeed = measuredZ_ - before;
    sendSignal(*this, "CSPEED");
}

void Scrolling::follow() {
    framePlace_ = positionOf(frame_);
    way_.begin(framePlace_.z, positionOf(FOLOWER_TARGET).z - CAMERA_Z_OFFSET, FOLOWER_DELTA);
}

void Scrolling::place(float z) {
    if (ORBIT) return;
    setPosition(frame_, {framePlace_.x, framePlace_.y, z});
    checkBoost(z);
}

void Scrolling::circle() {
    if (std::exchange(orbitEntered_, true)) return turn_.turnRight(orbit_, ORBIT_SPEED);
    setParent(frame_, orbit_);
    setParent(aimMark_, orbit_);
}
