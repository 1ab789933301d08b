#include "units/ground/PathUnit.h"

PathUnit::PathUnit() {
    onStart([this] { begin(); });
    onPerFrame([this] {
        if (ready_) frame();
    });
}

void PathUnit::begin() {
    death_.enlist();
    fullHealth_ = Health;
    bar_.spawn(own(), own());
}

bool PathUnit::findLooks() {
    effects_.find();
    ShowDamage_On = childrenTagged(own(), "mesh", Depth::withDescendants);
    if (ShowDamage_On.empty()) tellMissing(*this, "a part tagged \"mesh\"");
    return !ShowDamage_On.empty();
}

void PathUnit::makeReady() {
    effects_.putOut();
    ready_ = true;
}

void PathUnit::frame() {
    const Vec3 angles = anglesOf(bar_.bar());
    setAngles(bar_.bar(), {angles.x, 180, angles.z});
}

// Walls behind the play area and the player's helicopter take it away without a bang.
void PathUnit::survived(ObjectRef by) {
    bar_.show(Health, fullHealth_);
    if (!hasTag(by, "deactivate") && !hasTag(by, "Player")) return;
    destroyed_ = true;
    leaving_.begin();
}

void PathUnit::leave() {
    linger(*this, effects_.first(), FX_Delay);
    destroy(own());
    destroy(drive_.path());
}
