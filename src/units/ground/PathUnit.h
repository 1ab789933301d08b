#pragma once
// What enemies that drive along a path share: being set up, hit, destroyed and removed.
#include "combat/guns.h"
#include "combat/units.h"

class PathUnit : public LogicGraph, public DeathValues {
public:
    int Health = 0;
    float FX_Delay = 0;  // seconds that its first effect outlives it
    ObjectList ALL_FX, ShowDamage_On;
    WatchedObject UnitCollider{*this};
    float SPEED = 0;  // along its path; 0: it stands and needs none
    bool SPAWNED = false;

protected:
    PathUnit();
    template <class Unit>
    static void exposeShared(Exposed<Unit>& values);

    virtual void setUp() = 0;                      // once the health bar hangs above the unit
    virtual void frame() { life_.bar().level(); }  // each, once it is ready
    bool findLooks();                              // false without a mesh
    void makeReady();
    virtual Verdict judge(ObjectRef) const { return Verdict::damage; }
    bool destroyed() const { return life_.over(); }

    PathDrive drive_{*this};

private:
    void leave();

    bool ready_ = false;
    UnitEffects effects_{*this, ALL_FX};
    NextUpdate leaving_{*this, [this] { leave(); }};
    Life life_{*this,
               UnitCollider,
               Health,
               {.ready = [this] { setUp(); },
                .flashing = [this] { return ShowDamage_On; },
                .judge = [this](ObjectRef by) { return judge(by); },
                .survived =
                    [this](ObjectRef by) {
                        if (hasTag(by, "Player")) life_.leave();
                    },
                .leave = [this] { leaving_.begin(); }}};
};

template <class Unit>
void PathUnit::exposeShared(Exposed<Unit>& values) {
    values.template all<&Unit::Health, &Unit::COUNT_UNIT, &Unit::uGround, &Unit::uAir,
                        &Unit::uWater, &Unit::DeathExplosionType, &Unit::Bonus, &Unit::Bonus_COUNT,
                        &Unit::FX_Delay, &Unit::ALL_FX, &Unit::ShowDamage_On, &Unit::UnitCollider,
                        &Unit::SPEED, &Unit::SPAWNED>();
}
