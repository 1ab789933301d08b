// A tower whose flame hurts whatever flies into it. Nothing can destroy it.
#include "combat/ContactPulse.h"
#include "core/GlobalVariables.h"

namespace {
class unit_FlameTowers final : public LogicGraph {
public:
    unit_FlameTowers() {
        onStart([this] {
            write(DAMAGER, &GlobalVariables::Damage, DAMAGE);
            switchOn(zFX, Depth::withDescendants);
        });
        onContact(DAMAGER, {.begins = [this](ObjectRef by) { touched(by); }});
    }

    int DAMAGE = 5;
    float damageRateTime = 0.3f;  // seconds until it hurts again
    std::string damageFX;         // in "_explosions", where it hurts
    ObjectList zFX;               // its flames
    int HEALTH = 0;               // kept for scenes and read by nothing
    WatchedObject DAMAGER{*this, "electrDamager"};

    EXPOSE(DAMAGE, damageRateTime, damageFX, zFX, HEALTH, DAMAGER)

private:
    void touched(ObjectRef by) {
        if (!hasTag(by, "deactivate")) return pulse_.begin(by, damageFX, damageRateTime);
        if (!pulse_.hold()) return;
        switchOff(DAMAGER);
        leaving_.begin(2);
    }

    ContactPulse pulse_{*this, DAMAGER};
    Delay leaving_{*this, [this] { switchOff(own(), Depth::withDescendants); }};
};

const GraphType<unit_FlameTowers> type{"unit_FlameTowers"};
}  // namespace
