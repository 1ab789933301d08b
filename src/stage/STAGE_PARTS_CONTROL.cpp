#include "stage/STAGE_PARTS_CONTROL.h"

static const GraphType<STAGE_PARTS_CONTROL> type{"STAGE_PARTS_CONTROL"};

static constexpr const char* kCheck = "CHECK FOR BOSS";

STAGE_PARTS_CONTROL::STAGE_PARTS_CONTROL()
    : nextCheck_(*this, [this] { sendSignal(*this, kCheck); }) {
    onStart([this] { begin(); });
    onSignal(kCheck, [this] { check(); });
}

void STAGE_PARTS_CONTROL::begin() {
    for (const ObjectRef& later : {P2_OBJ, P3_OBJ}) setPosition(later, {99999, 0, 0});
    boss1_ = childTagged(P1_OBJ, "BossPart");
    boss2_ = childTagged(P2_OBJ, "BossPart");
    boss3_ = childTagged(P3_OBJ, "BossPart");
    if (!boss1_ || !boss2_ || !boss3_)
        return tellMissing(*this, "three parts with a child tagged \"BossPart\" each");
    bossesKnown_ = true;
    sendSignal(*this, kCheck);
}

void STAGE_PARTS_CONTROL::check() {
    if (!P1_COMPLETE) {
        if (boss1_) return nextCheck_.begin(check_rate);
        P1_COMPLETE = true;
        bringIn(P2_OBJ, P1_OBJ);
    } else if (!P2_COMPLETE) {
        if (boss2_) return nextCheck_.begin(check_rate);
        P2_COMPLETE = true;
        bringIn(P3_OBJ, P2_OBJ);
    } else if (!P3_COMPLETE) {
        if (boss3_) return nextCheck_.begin(check_rate);
        P3_COMPLETE = true;
        win();
    }
}

// A boss that fell early leaves a halt ahead, which nobody would ever end.
void STAGE_PARTS_CONTROL::bringIn(ObjectRef part, ObjectRef beaten) {
    destroy(childrenTagged(beaten, "slowDown", Depth::withDescendants));
    setPosition(part, positionOf(frame_));
    sendSignal(*this, kCheck);
}

// A boss that takes its time to leave loses its tag when it is beaten.
bool STAGE_PARTS_CONTROL::isWon() const {
    return bossesKnown_ && !boss1_ && !boss2_ && !(boss3_ && hasTag(boss3_, "BossPart"));
}

void STAGE_PARTS_CONTROL::win() {
    sendSignal(*this, "STOP", countdown_);
    const ObjectRef wreck = findObject(*this, "LAST WRECK");
    if (end_.payFor(wreck ? wreck : frame_)) downfall_.begin(GOES_DOWN);
}
