#pragma once
// A mine that lies hidden under water until the escorted ship comes near.
#include "projectiles/bombs.h"

class WATER_BOMB final : public LogicGraph {
public:
    WATER_BOMB();

    int HEALTH = 5;
    std::string Explosion = "ExplosionWATERMINE";  // in "_explosions"

    EXPOSE(HEALTH, Explosion)

private:
    void hide();
    void surface(ObjectRef visitor);
    bool isShot(ObjectRef by);

    ObjectRef effects_, mesh_;
    WatchedObject collider_{*this}, zone_{*this};
    BombTarget target_{
        *this, {collider_, mesh_, HEALTH, Explosion}, [this](ObjectRef by) { return isShot(by); }};
    ClipPlay bobbing_{*this};
};
