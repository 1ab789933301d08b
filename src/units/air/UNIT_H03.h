#pragma once
// The scripted helicopter: it crosses the player's picture from side to side and fires between.
#include "units/air/ScriptedHelicopter.h"

class UNIT_H03 final : public ScriptedHelicopter {
public:
    UNIT_H03()
        : ScriptedHelicopter({.speed = 500, .turn = 240, .straighten = 0.3f, .farAway = 2}) {}

    float SHOW_TIME = 3;         // seconds of the glide in
    float SHOW_DISTANCE = -100;  // z in the player's frame that it keeps from then on
    bool dontShoot = false;

    static void expose(Exposed<UNIT_H03>& values) {
        exposeShared(values);
        values.all<&UNIT_H03::SHOW_TIME, &UNIT_H03::SHOW_DISTANCE, &UNIT_H03::dontShoot>();
    }

private:
    void glideIn() override { glide(SHOW_DISTANCE, SHOW_TIME); }
    void glided(float depth) override {
        sendSignal(*this, "SHOOT");
        setDepth(depth);
    }
    float depthOfCrossing(float) const override { return SHOW_DISTANCE; }
    bool holdsFire() const override { return dontShoot; }
};
