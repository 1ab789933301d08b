#pragma once
// What both scripted helicopters do: they glide into the player's picture, fire a burst, change
// sides, fire again, and fly off after so many bursts. Each step is a signal to themselves.
#include "combat/FlyOff.h"
#include "combat/guns.h"
#include "combat/units.h"

class ScriptedHelicopter : public LogicGraph, public DeathValues {
public:
    std::string BULLET_TYPE;
    float SHOOT_DELAY = 0;      // seconds between two shots
    int BULLETS_COUNT = 0;      // shots of a burst
    float ROTATION_ANGLE = 35;  // degrees that it leans while it changes sides
    int SHOOTS_TO_GO_AWAY = 5;  // bursts
    float RELOAD_TIME = 0;      // seconds that changing sides takes
    ObjectRef Z_MESH;
    WatchedObject Z_COLLIDER{*this};
    int HEALTH = 0;

protected:
    explicit ScriptedHelicopter(FlyOff::Way away) : away_(*this, away) { react(); }

    template <class Unit>
    static void exposeShared(Exposed<Unit>& values) {
        using Shared = ScriptedHelicopter;
        values
            .template all<&Shared::BULLET_TYPE, &Shared::SHOOT_DELAY, &Shared::BULLETS_COUNT,
                          &Shared::ROTATION_ANGLE, &Shared::SHOOTS_TO_GO_AWAY, &Shared::RELOAD_TIME,
                          &Shared::COUNT_UNIT, &Shared::Bonus_COUNT, &Shared::Bonus,
                          &Shared::DeathExplosionType, &Shared::Z_MESH, &Shared::Z_COLLIDER,
                          &Shared::HEALTH, &Shared::uWater, &Shared::uGround, &Shared::uAir>();
    }

    // What differs. Depths are z in the player's frame.
    virtual void setUp() {}
    virtual void glideIn() = 0;
    virtual void glided(float depth) = 0;  // to the end of its way
    virtual float depthOfCrossing(float depth) const = 0;
    virtual void crossing() {}
    virtual bool holdsFire() const = 0;
    virtual ObjectRef muzzle() const { return own(); }
    virtual void flyOff();
    virtual void fly();

    void glide(float depth, float seconds);
    void setDepth(float depth);
    float quarter() const { return quarter_; }  // seconds, of a change of sides
    bool leaving() const { return away_.begun(); }

private:
    void react();
    void begin();
    void ready();
    void shoot();
    void burstOver();
    void changeSides();
    void setSide(float x);
    void crossed();

    NamedObject frame_{*this, "_PlayerControls"};
    int shots_ = 0, moves_ = 0;
    float quarter_ = 0, depth_ = 0;

    Life life_{*this,
               Z_COLLIDER,
               HEALTH,
               {.ready = [this] { ready(); },
                .flashing = [this] { return ObjectList{Z_MESH}; },
                .score = 10,
                .leave = [this] { destroy(own()); }}};
    Interpolate<float> glide_{*this,
                              {.changed = [this](float depth) { setDepth(depth); },
                               .finished = [this] { glided(glide_.value()); }}};
    Interpolate<float> crossing_{
        *this, {.changed = [this](float x) { setSide(x); }, .finished = [this] { crossed(); }}};
    SideTilt tilt_{*this, Z_MESH};
    Delay nextShot_{*this, [this] { sendSignal(*this, "SHOOT"); }};
    Delay afterBurst_{*this, [this] { burstOver(); }};
    FlyOff away_;
};
