#pragma once
// The player's gun bullets, and rockets that look for a target by themselves.
#include "graph/holder.h"
#include "graph/steps.h"

class Bullets final : public LogicGraph {
public:
    Bullets();

    bool IsBullet = false;        // its hits are small explosions
    bool IsExplosion = false;     // blows up when it hits, or when its fuse runs out without an aim
    bool IsSelfAiming = false;    // flies by itself and seeks a target; else launched by one push
    float Speed = 0;              // units per second
    float onAimSpeedMultipl = 0;  // of the speed, once it has turned to its target
    float DestroyDelay = 0;       // seconds it lives
    float RotateToAim = 0;        // seconds the turn takes
    float destroy_Rocket = 0;     // fuse, in seconds

    EXPOSE(IsBullet, IsExplosion, IsSelfAiming, Speed, onAimSpeedMultipl, DestroyDelay, RotateToAim,
           destroy_Rocket)

private:
    void launch();
    void seek();
    void find(ObjectRef object);
    void hit();
    void blowUp();

    NamedObject enemy_{*this, "enemy"};  // what bears its tag is a target
    ObjectRef range_, trail_;
    bool hasAim_ = false;
    Mover flight_{*this};
    TurnToFace turn_{*this, [this] { Speed *= onAimSpeedMultipl; }};
    Spawner splash_;
    Spawner explosion_;
    Interpolate<Vec3> growth_;
    Delay fuse_{*this, [this] {
                    if (!hasAim_) blowUp();
                }};
};
