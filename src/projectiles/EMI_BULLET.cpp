#include "projectiles/EMI_BULLET.h"

#include "graph/library.h"
#include "player/PlayerControls.h"
#include "stage/DEFAULT_FOLOWER.h"

static const GraphType<EMI_BULLET> type{"EMI_BULLET"};

EMI_BULLET::EMI_BULLET() {
    onStart([this] { arm(); });
    onSignal("DESTROY", [this] { leave(); });
    onGraphState({}, [this] { letGo(); }, {});  // whoever leaves then isn't noticed
}

void EMI_BULLET::arm() {
    const ObjectRef zone = firstChild(own());
    if (!zone) return;  // without a zone only "DESTROY" ends the field
    onTrigger(zone,
              {.stay = [this](ObjectRef) { slowDown(); }, .exit = [this](ObjectRef) { letGo(); }});
    life_.begin(ACTIVE_TIME);
}

void EMI_BULLET::slowDown() {
    stage_.begin(follower_, &DEFAULT_FOLOWER::ScrollSpeed, 1);
    helicopter_.begin(master(), &PlayerControls::MoveLerpDelta, 1);
}

void EMI_BULLET::letGo() {
    stage_.end();
    helicopter_.end();
}

void EMI_BULLET::leave() { destroy(own()); }
