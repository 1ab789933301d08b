// Makes a damager hurt again and again: each touch switches it off for a moment, with a flash.
#include "combat/ContactPulse.h"

namespace {
class ELECTRICSHOT final : public LogicGraph {
public:
    ELECTRICSHOT() {
        onContact(electrDamager, {.begins = [this](ObjectRef by) {
                      if (!hasTag(by, "deactivate")) pulse_.begin(by, damageFX, damageRateTime);
                  }});
    }

    WatchedObject electrDamager{*this, "electrDamager"};  // not the own object or above it
    float damageRateTime = 0.1f;                          // seconds it stays off
    std::string damageFX;                                 // in "_explosions"

    EXPOSE(electrDamager, damageRateTime, damageFX)

private:
    ContactPulse pulse_{*this, electrDamager};
};

const GraphType<ELECTRICSHOT> type{"ELECTRICSHOT"};
}  // namespace
