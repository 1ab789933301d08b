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

    EXPOSE(Health, Bonus, Bonus_COUNT, DeathExplosionType, FX_Delay, UnitCollider)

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
