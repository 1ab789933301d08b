#pragma once
// The player's missile: flies straight on with a trail of smoke; what hurts is its explosion.
#include "graph/holder.h"
#include "graph/steps.h"

class AirGoundRocketSimple final : public LogicGraph {
public:
    AirGoundRocketSimple();

    float Speed = 0;                      // units per second
    int ROCKET_DAMAGE = 0;                // written by the helicopter that fires it
    std::string Explosion = "Explosion";  // in "_explosions"
    float DestroyDelay = 0;  // seconds it flies, and after a hit, seconds its trail stays

    EXPOSE(Speed, ROCKET_DAMAGE, Explosion, DestroyDelay)

private:
    void launch();
    void hit();

    NamedObject flash_{*this, "RshootFX"}, smoke_{*this, "smlS"};
    ObjectList bodies_, trails_;
    bool flying_ = false;
    Mover flight_{*this};
    Delay life_;
};
