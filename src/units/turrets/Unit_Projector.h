#pragma once
// A searchlight: its beam trails the player's helicopter and does no harm.
#include "combat/units.h"

class Unit_Projector final : public LogicGraph {
public:
    Unit_Projector();

    int Health = 0;
    std::string Bonus = "Points";
    std::string DeathExplosionType = "ExplosionBig";  // from the root folder
    WatchedObject UnitCollider{*this};

    EXPOSE(Health, Bonus, DeathExplosionType, UnitCollider)

private:
    void begin();
    void setUp();
    void fallAsleep();
    void follow();
    void hit(ObjectRef by);
    void die();

    NamedObject camera_{*this, "GameCamera"}, helicopter_{*this, "Helic"};
    int fullHealth_ = 0;
    Gate alive_;
    ObjectRef lamp_, spot_;  // the lamp looks at the spot, which glides after the player

    Spawner collider_{*this, [this](ObjectRef) { fallAsleep(); }};
    HealthBar bar_{*this, [this] { setUp(); }};
    Ease<Vec3> glide_{*this, {.changed = [this](Vec3 place) { setPosition(spot_, place); }}};
};
