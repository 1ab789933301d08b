#pragma once
// The helicopter with two weapons: like the scripted one, with a gun that follows the player and
// fires on its own while the helicopter changes sides.
#include "units/air/ScriptedHelicopter.h"

class UNIT_H04 final : public ScriptedHelicopter {
public:
    UNIT_H04() : ScriptedHelicopter({.speed = 150, .turn = 10, .straighten = 1, .farAway = 5}) {}

    float SHOW_OFFSET = -80;  // z in the player's frame that its glide in aims at
    float TIME_TO_SHOW = 2;   // seconds of it
    std::string BULLET_TYPE_2;
    ObjectRef Z_GUN, Z_GEAR1, Z_GEAR2;  // the gears swing out when it flies off
    bool BLOCK_SHOOT_TYPE1 = false, BLOCK_SHOOT_TYPE2 = false;
    bool ALWAYS_USE_GUN = false;  // for the first kind of shots too

    static void expose(Exposed<UNIT_H04>& values) {
        exposeShared(values);
        values.all<&UNIT_H04::SHOW_OFFSET, &UNIT_H04::TIME_TO_SHOW, &UNIT_H04::BULLET_TYPE_2,
                   &UNIT_H04::Z_GUN, &UNIT_H04::Z_GEAR1, &UNIT_H04::Z_GEAR2,
                   &UNIT_H04::BLOCK_SHOOT_TYPE1, &UNIT_H04::BLOCK_SHOOT_TYPE2,
                   &UNIT_H04::ALWAYS_USE_GUN>();
    }

private:
    void setUp() override;
    void glideIn() override;
    // It stays a little short of its goal.
    void glided(float) override { sendSignal(*this, "SHOOT"); }
    float depthOfCrossing(float depth) const override { return depth; }
    void crossing() override {
        if (!BLOCK_SHOOT_TYPE2) gunWaits_.begin(quarter());
    }
    void fireGun();
    bool holdsFire() const override { return BLOCK_SHOOT_TYPE1; }
    ObjectRef muzzle() const override { return ALWAYS_USE_GUN ? gunMuzzle_ : own(); }
    void flyOff() override;
    void fly() override;

    NamedObject helicopter_{*this, "Helic"}, units_{*this, "_ActivatedUnits"};
    ObjectRef gunMuzzle_;
    bool hasGears_ = false;
    float gearAngle_ = 90;

    Delay gunWaits_{*this, [this] { fireGun(); }};
    Burst gunBurst_{*this, [this] { fireGun(); }, [] {}};
    Interpolate<float> gearsOut_{*this, {.bound = [this](float angle) { gearAngle_ = angle; }}};
    Interpolate<float> gearsIn_{*this, {.bound = [this](float angle) { gearAngle_ = angle; }}};
};
