#include "projectiles/ELECTRICSHOT.h"

#include "graph/library.h"

static const GraphType<ELECTRICSHOT> type{"ELECTRICSHOT"};

ELECTRICSHOT::ELECTRICSHOT()
    : pause_(*this, [this] {
          switchOn(electrDamager);
          off_ = false;
      }) {
    onContact(electrDamager, {.begins = [this](ObjectRef by) { touched(by); }});
}

void ELECTRICSHOT::touched(ObjectRef by) {
    if (hasTag(by, "deactivate") || std::exchange(off_, true)) return;
    switchOff(electrDamager);
    spawnAt(*this, "_explosions", damageFX, positionOf(by));
    pause_.begin(damageRateTime);
}
