#pragma once
// A house or depot: it can be shot to ruins, which stay.
#include "combat/units.h"

class Unit_Building final : public LogicGraph {
public:
    Unit_Building();

    int Health = 0;
    std::string Bonus = "Points";
    int Bonus_COUNT = 8;
    std::string DeathExplosionType = "ExplosionBig";
    float FX_Delay = 0;  // buildings have no effects that it could keep
    WatchedObject UnitCollider{*this};

    static void expose(Exposed<Unit_Building>& values) {
        values.all<&Unit_Building::Health, &Unit_Building::Bonus, &Unit_Building::Bonus_COUNT,
                   &Unit_Building::DeathExplosionType, &Unit_Building::FX_Delay,
                   &Unit_Building::UnitCollider>();
    }

private:
    void begin();
    void setUp();
    void fallAsleep();
    void survived(ObjectRef by);
    void die();
    void leaveRuin();

    NamedObject camera_{*this, "GameCamera"}, units_{*this, "_ActivatedUnits"};
    int fullHealth_ = 0;
    ObjectRef ruin_;

    Spawner collider_{*this, [this](ObjectRef) { fallAsleep(); }};
    HealthBar bar_{*this, [this] { setUp(); }};
    HitFlash flash_{*this,
                    [this] { return ObjectList{own()}; },
                    {.depth = Depth::alone, .restLayer = layer::building}};
    BonusDrop bonuses_{*this};
    Hits hits_{*this,
               UnitCollider,
               Health,
               flash_,
               {.survived = [this](ObjectRef by) { survived(by); },
                .killed = [this](ObjectRef) { die(); }}};
    NextUpdate leaving_{*this, [this] { leaveRuin(); }};
};
