#pragma once
// Makes a damager hurt again and again: each touch switches it off for a moment, with a flash.
#include "graph/holder.h"
#include "graph/steps.h"

class ELECTRICSHOT final : public LogicGraph {
public:
    ELECTRICSHOT();

    WatchedObject electrDamager{*this, "electrDamager"};  // not the own object or above it
    float damageRateTime = 0.1f;                          // seconds it stays off
    std::string damageFX;                                 // in "_explosions"

    static void expose(Exposed<ELECTRICSHOT>& values) {
        values("electrDamager", &ELECTRICSHOT::electrDamager);
        values("damageRateTime", &ELECTRICSHOT::damageRateTime);
        values("damageFX", &ELECTRICSHOT::damageFX);
    }

private:
    void touched(ObjectRef by);

    bool off_ = false;
    Delay pause_;
};
