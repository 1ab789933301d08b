/*
 * Flies a rocket forward each frame and turns it toward LookAtObj from its first frame of flight.
 * Without a "Helic" object at the start it neither moves nor gets its time limit.
 */
#include "projectiles/RocketsScript.h"

static const GraphType<RocketsScript> type{"RocketsScript"};

RocketsScript::RocketsScript() {
    onStart([this] { launch(); });
    onPerFrame([this] { fly(); });
    onContact({.begins = [this](ObjectRef other) { hit(other); }});
}

void RocketsScript::launch() {
    LookAtObj = findObject(*this, "Helic");
    if (!LookAtObj) return;
    destroy(own(), DestroyDelay);
    flying_ = true;
}

void RocketsScript::fly() {
    if (!flying_) return;
    flight_.moveForward(own(), Speed);
    // Repeated each frame, so a decoy taken in mid-flight shortens the turns that follow, not the
    // one under way.
    if (Changet_target) steering_.setSeconds(0.1f);
    if (std::exchange(steered_, true)) return;
    firstTurn_.begin(own(), LookAtObj, Changet_target ? 0.1f : 0.5f);
    steering_.begin(5);
}

void RocketsScript::hit(ObjectRef other) {
    if (hasTag(other, "deactivate"))
        destroy(own());
    else
        blowUp();
}

void RocketsScript::blowUp() { ::blowUp(*this, {.folder = "_explosions", .trailStays = 2}); }
