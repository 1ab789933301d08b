#include "units/ground/PathUnit.h"

PathUnit::PathUnit() {
    onStart([this] { life_.begin(); });
    onPerFrame([this] {
        if (ready_) frame();
    });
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

void PathUnit::leave() {
    linger(*this, effects_.first(), FX_Delay);
    destroy(own());
    destroy(drive_.path());
}
