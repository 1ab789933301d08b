#pragma once
// A spiked bomb that falls in from far above, hangs in the helicopter's way and can be shot.
#include "projectiles/bombs.h"

class AIR_BOMB final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true, countsSteps = true;
    AIR_BOMB();

    int HEALTH = 5;
    std::string EXPLOSION_TYPE;  // in "_explosions"
    float RANDOM_MIN = -50;      // how far below its place in the scene it may hang
    float RANDOM_MAX = 50;       // how far above

    EXPOSE(HEALTH, EXPLOSION_TYPE, RANDOM_MIN, RANDOM_MAX)

private:
    void begin();
    void flyIn();

    NamedObject border_{*this, "DEACTIVATION_ZONE"};
    WatchedObject collider_{*this};
    ObjectRef mesh_;
    Vec3 to_;
    bool armed_ = false, woken_ = false;
    BombTarget target_{*this, {collider_, mesh_, HEALTH, EXPLOSION_TYPE}, [this](ObjectRef by) {
                           return armed_ && !endsAtBorder(*this, by, border_);
                       }};
    Interpolate<Vec3> flight_{*this,
                              {.changed = [this](Vec3 place) { setPosition(own(), place); },
                               .finished = [this] { setPosition(own(), to_); }}};
    Delay arming_{*this, [this] { armed_ = true; }};
};
