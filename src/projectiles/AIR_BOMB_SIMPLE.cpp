#include "projectiles/AIR_BOMB_SIMPLE.h"

static const GraphType<AIR_BOMB_SIMPLE> type{"AIR_BOMB_SIMPLE"};

AIR_BOMB_SIMPLE::AIR_BOMB_SIMPLE() {
    onStart([this] { sink(); });
    onContact({.begins = [this](ObjectRef) { target_.blowUp(); }});
}

void AIR_BOMB_SIMPLE::sink() {
    setAngles(own(), {});
    const Vec3 from = positionOf(own());
    descent_.begin(from, {from.x, 0, from.z}, 3, {.smooth = true});
}
