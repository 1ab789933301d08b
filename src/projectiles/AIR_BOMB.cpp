#include "projectiles/AIR_BOMB.h"

static const GraphType<AIR_BOMB> type{"AIR_BOMB"};

AIR_BOMB::AIR_BOMB() {
    onStart([this] { begin(); });
    // It sleeps until the activation zone switches it on.
    onLateStart([this] { sleep(); });
    onGraphState([this] { arming_.begin(2); }, {}, {});
    onSignal("AWAKE", [this] { flyIn(); });
    onContact({.begins = [this](ObjectRef) {
        if (armed_) target_.blowUp();
    }});
}

void AIR_BOMB::begin() {
    collider_ = childTagged(own(), "enemy");
    mesh_ = childTagged(own(), "mesh");
}

// To where it stands by now: the sectors of a stage are moved into place when their turn comes.
void AIR_BOMB::flyIn() {
    if (std::exchange(woken_, true) || !mesh_) return;
    Random& random = world().random;
    to_ = positionOf(own()) + Vec3{0, random.between(RANDOM_MIN, RANDOM_MAX), 0};
    const float above = random.between(800.f, 1000.f), behind = random.between(-600.f, -550.f);
    flight_.begin(to_ + Vec3{0, above, behind}, to_, 3, {.smooth = true});
}
