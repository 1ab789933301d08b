#pragma once
// A laser beam that grows, burns for a while, shrinks and rests, again and again.
#include "graph/holder.h"
#include "graph/steps.h"

class LASER final : public LogicGraph {
public:
    LASER();

    ObjectRef z_Start;            // the beam's ray starts here
    float DIST = 0;               // to what stops it; 0: nothing does
    ObjectRef z_RayEND;           // the ray ends here
    float DAMAGE_RATE = 0.5f;     // seconds between two hits
    float time_to_armed = 0.5f;   // seconds it grows
    float LIFE_TIME = 1;          // seconds it burns
    float LASER_WHIGHT = 20;      // full width
    float DEATH_TIME = 1;         // seconds it rests
    float FIRST_START_TIME = 1;   // seconds before the first beam, when it repeats
    ObjectRef z_End;              // the glow where the beam hits
    float time_to_END = 0.1f;     // seconds it shrinks
    float GLOBAL_LIFE_TIME = 20;  // seconds after which it isn't repeated any more
    bool CYCLE = true;            // false: one beam, and it is gone
    ObjectRef z_Body;             // the beam: x is its width, y its length

    static void expose(Exposed<LASER>& values) {
        values("z_Start", &LASER::z_Start);
        values("DIST", &LASER::DIST);
        values("z_RayEND", &LASER::z_RayEND);
        values("DAMAGE_RATE", &LASER::DAMAGE_RATE);
        values("time_to_armed", &LASER::time_to_armed);
        values("LIFE_TIME", &LASER::LIFE_TIME);
        values("LASER_WHIGHT", &LASER::LASER_WHIGHT);
        values("DEATH_TIME", &LASER::DEATH_TIME);
        values("FIRST_START_TIME", &LASER::FIRST_START_TIME);
        values("z_End", &LASER::z_End);
        values("time_to_END", &LASER::time_to_END);
        values("GLOBAL_LIFE_TIME", &LASER::GLOBAL_LIFE_TIME);
        values("CYCLE", &LASER::CYCLE);
        values("z_Body", &LASER::z_Body);
    }

private:
    void begin();
    void grow();
    void burn();
    void shrink();
    void leave();
    void aim();
    void setVolume(float volume);
    void switchSound(bool on);

    bool burning_ = false, old_ = false;
    float width_ = 0;
    TimedGate hurts_{*this};
    Interpolate<float> growth_, shrinking_, fading_;
    Delay burningTime_{*this, [this] { shrink(); }};
    Delay restingTime_{*this, [this] { old_ ? leave() : grow(); }};
    Delay firstWait_{*this, [this] { grow(); }};
    Delay life_{*this, [this] { old_ = true; }};
};
