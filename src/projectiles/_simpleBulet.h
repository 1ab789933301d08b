#pragma once
// What enemies fire at the helicopter: bullets, and rockets that steer toward it for a while.
#include "graph/holder.h"
#include "projectiles/rockets.h"

class simpleBulet final : public LogicGraph {
public:
    simpleBulet();

    float DestroyDelay = 0;  // seconds it lives
    float Speed = 0;         // units per second
    bool LookAt = false;     // a rocket that has aimed; set beforehand, it flies straight on
    bool isRocket = false;
    int Turns = 6;  // of a rocket toward the helicopter, before it flies straight on

    EXPOSE(DestroyDelay, Speed, LookAt, isRocket, Turns)

private:
    void launch();
    void flyAsRocket();
    void spread(float degrees);
    void hit(ObjectRef other);

    NamedObject border_{*this, "DeactivationArea"}, helicopter_{*this, "Helic"};
    Mover flight_{*this};
    Homing steering_{*this, helicopter_, {.seconds = 0.3f, .lock = LockAxis::y}};
    Spawner splash_;
};
