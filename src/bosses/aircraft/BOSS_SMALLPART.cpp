// A small part of a large aircraft, an engine for instance, that can be shot off.
#include "combat/units.h"

namespace {
class BOSS_SMALLPART final : public LogicGraph {
public:
    BOSS_SMALLPART() {
        onPhysicsStep([this] { setAngles(Z_COLLIDER, {}); });  // level, however the aircraft leans
    }

    std::string DeathExplosionType = "ExplosionBig", Bonus = "Points";
    bool COUNT_UNIT = true;
    int Bonus_COUNT = 3, HEALTH = 0;
    WatchedObject Z_COLLIDER{*this};

    EXPOSE(DeathExplosionType, COUNT_UNIT, Bonus, Bonus_COUNT, HEALTH, Z_COLLIDER)

private:
    void onStartCall() override { fullHealth_ = HEALTH; }
    void die();

    int fullHealth_ = 0;
    UnitRecord record_{*this};
    BonusDrop bonuses_{*this};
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
    explode(*this, DeathExplosionType, true);
    if (bonuses_.drop(Bonus, Bonus_COUNT, own())) destroy(own());
    if (COUNT_UNIT) record_.kill(wrapMultiply(fullHealth_, 10));
}
}  // namespace
