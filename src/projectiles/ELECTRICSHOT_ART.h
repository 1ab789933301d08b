#pragma once
// An electric discharge: it crackles, hurts for a while and dies away.
#include "graph/holder.h"
#include "graph/steps.h"

class ELECTRICSHOT_ART final : public LogicGraph {
public:
    ELECTRICSHOT_ART();

    ObjectRef DAMAGER;                // what hurts
    float LIFE_TIME = 5;              // seconds it hurts
    int DAMAGE = 0;                   // of each hit
    float START_DAMAGE_DELAY = 0.8f;  // seconds it is harmless at first
    float DESTROY_DELAY = 1;          // seconds it is harmless at last
    float SOUND_VOLUME = 0.6f;

    EXPOSE(DAMAGER, LIFE_TIME, DAMAGE, START_DAMAGE_DELAY, DESTROY_DELAY, SOUND_VOLUME)

private:
    void appear();
    void arm();
    void breakOff();
    void dieAway();

    Delay life_{*this, [this] { dieAway(); }};
    Delay warmUp_{*this, [this] { arm(); }};
    Interpolate<float> volume_;
};
