#pragma once
// A bomb that sinks (or rises) to the helicopter's height from wherever it was dropped.
#include "projectiles/bombs.h"

class AIR_BOMB_SIMPLE final : public LogicGraph {
public:
    AIR_BOMB_SIMPLE();

    WatchedObject Z_COLLIDER{*this};
    int HEALTH = 5;
    std::string EXPLOSION_TYPE;  // in "_explosions"
    ObjectRef Z_MESH;            // flashes when hit

    EXPOSE(Z_COLLIDER, HEALTH, EXPLOSION_TYPE, Z_MESH)

private:
    void sink();

    NamedObject border_{*this, "DEACTIVATION_ZONE"};
    BombTarget target_{*this, {Z_COLLIDER, Z_MESH, HEALTH, EXPLOSION_TYPE}, [this](ObjectRef by) {
                           return !endsAtBorder(*this, by, border_);
                       }};
    Interpolate<Vec3> descent_{*this, {.bound = [this](Vec3 place) { setPosition(own(), place); }}};
};
