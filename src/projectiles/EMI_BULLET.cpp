#include "projectiles/EMI_BULLET.h"

#include "graph/library.h"
#include "player/PlayerControls.h"
#include "stage/DEFAULT_FOLOWER.h"

static const GraphType<EMI_BULLET> type{"EMI_BULLET"};

EMI_BULLET::EMI_BULLET() {
    onStart([this] { arm(); });
    onSignal("DESTROY", [this] { end(); });
}

void EMI_BULLET::arm() {
    const ObjectRef zone = firstChild(own());
    if (!zone) return;  // without a zone only "DESTROY" ends the field
    onTrigger(zone, {.stay =
                         [this](ObjectRef) {
                             if (!over_) setSpeeds(1, 1);
                         },
                     .exit = [this](ObjectRef) { setSpeeds(65, 7); }});
    life_.begin(ACTIVE_TIME);
}

void EMI_BULLET::end() {
    setSpeeds(65, 7);
    over_ = true;  // in the rest of the frame it still touches
    destroy(own());
}

void EMI_BULLET::setSpeeds(float scroll, float helicopter) {
    write(follower_, &DEFAULT_FOLOWER::ScrollSpeed, scroll);
    write(master(), &PlayerControls::MoveLerpDelta, helicopter);
}
