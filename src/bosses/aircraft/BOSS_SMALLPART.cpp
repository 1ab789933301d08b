// A small part of a large aircraft, an engine for instance, that can be shot off.
#include "combat/units.h"

namespace {
class BOSS_SMALLPART final : public LogicGraph, public DeathValues {
public:
    BOSS_SMALLPART() {
        in_boss = true;
        onPhysicsStep([this] { setAngles(Z_COLLIDER, {}); });  // level, however the aircraft leans
    }

    int HEALTH = 0;
    WatchedObject Z_COLLIDER{*this};

    EXPOSE(DeathExplosionType, COUNT_UNIT, Bonus, Bonus_COUNT, HEALTH, Z_COLLIDER)

private:
    void onStartCall() override { fullHealth_ = HEALTH; }
    void die();

    int fullHealth_ = 0;
    Death death_{*this, [this] { destroy(own()); }};
    HitFlash flash_{*this, [this] { return ObjectList{own()}; }, {.depth = Depth::alone}};
    Hits hits_{*this,
               Z_COLLIDER,
               HEALTH,
               flash_,
               {.survived = [](ObjectRef) {}, .killed = [this](ObjectRef) { die(); }}};
};

const GraphType<BOSS_SMALLPART> type{"BOSS_SMALLPART"};

void BOSS_SMALLPART::die() {
    switchOff(Z_COLLIDER, Depth::withDescendants);
    death_.atOnce(wrapMultiply(fullHealth_, 10), own());
}
}  // namespace
