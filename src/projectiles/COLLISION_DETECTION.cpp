#include "projectiles/COLLISION_DETECTION.h"

#include "projectiles/rockets.h"

static const GraphType<COLLISION_DETECTION> type{"COLLISION_DETECTION"};

COLLISION_DETECTION::COLLISION_DETECTION() {
    onStart([this] { destroy(own(), DestroyDelay); }, On::master);
    onContact({.begins = [this](ObjectRef other) { hit(other); }});
}

void COLLISION_DETECTION::hit(ObjectRef other) {
    if (!hasTag(other, "deactivate"))
        blowUp(*this, {.folder = "_explosions",
                       .trailStays = 2,
                       .trailDepth = Depth::withDescendants,
                       .goesWithoutTrail = true});
    else if (!ignoreDeactivation)
        destroy(own());
}
