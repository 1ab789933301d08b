#pragma once
// A rocket that follows the helicopter, unless a decoy draws it away.
#include "graph/holder.h"
#include "projectiles/rockets.h"

class RocketsScript final : public LogicGraph {
public:
    RocketsScript();

    float Speed = 0;              // units per second
    float DestroyDelay = 0;       // seconds it lives
    ObjectRef LookAtObj;          // what it turns to; the helicopter at first
    bool Changet_target = false;  // it took a decoy: it turns faster and ends by itself

    EXPOSE(Speed, DestroyDelay, LookAtObj, Changet_target)

private:
    void launch();
    void fly();
    void hit(ObjectRef other);
    void blowUp();

    bool flying_ = false, steered_ = false;
    Mover flight_{*this};
    TurnToFace firstTurn_{*this};  // shows only when the target is lost during the steering
    Homing steering_{*this, LookAtObj, {.seconds = 0.3f}, [this] {
                         if (Changet_target) lastTurns_.begin(3);
                     }};
    Homing lastTurns_{*this, LookAtObj, {.seconds = 0.1f}, [this] { fuse_.begin(1); }};
    Delay fuse_{*this, [this] { blowUp(); }};
};
