#pragma once
// The common ground unit: it drives straight ahead and fires at the player, stands as a turret or a
// plain target, or rushes at the player and blows up.
#include "combat/guns.h"
#include "combat/units.h"

class Unit_ForwardMove final : public LogicGraph, public DeathValues {
public:
    Unit_ForwardMove();

    float Speed = 0;                            // units per second
    int BilletsPerShoot = 3;                    // in a burst
    float BulletsDelay = 0.2f, ShootDelay = 3;  // seconds between shots, between bursts
    bool is_ground = false, is_Static = false, is_Kamikzy = false;
    int Damage = 0;      // of its shots, or of the ramming
    float FX_Delay = 0;  // seconds that its first effect outlives it
    bool Is_Rotating = false;
    float Rotation = 0;  // degrees per second
    float Swerve = 0;    // the same, at its hardest, from side to side; it brakes as it steers
    ObjectList ShowDamage_On, ALL_FX;
    WatchedObject UnitCollider{*this};
    int Health = 0;
    bool is_RandomRotation = true;  // of a static unit
    bool OnShootAnimation = false;
    bool CAN_SHOOT = true;
    int SCORES = 1;                         // read by nothing: the score is the full health
    bool LOOK = true, SMOOTH_LOOK = false;  // the gun follows the player, at once or lagging
    std::string Bullet_Type;  // one with "LASER" in its name stays in line with the gun
    std::string sound_kamikaze;
    bool showHP = true;
    bool DESTR_BULLETS = false;        // its shots change into something else ...
    float DESTR_BULLETS_DELAY = 0.8f;  // ... after so many seconds

    EXPOSE(Speed, BilletsPerShoot, BulletsDelay, Bonus, is_ground, is_Static, Damage, FX_Delay,
           Is_Rotating, Rotation, Swerve, ShowDamage_On, UnitCollider, is_Kamikzy, Health,
           is_RandomRotation, OnShootAnimation, ALL_FX, ShootDelay, Bonus_COUNT, CAN_SHOOT,
           COUNT_UNIT, SCORES, LOOK, Bullet_Type, SMOOTH_LOOK, in_boss, DeathExplosionType,
           sound_kamikaze, showHP, uAir, uGround, uWater, DESTR_BULLETS, DESTR_BULLETS_DELAY)

private:
    // Setting up, then asleep until a zone of the stage wakes it.
    void begin();
    void setUp();
    void setUpKamikaze();
    void setUpTarget();
    void setUpGunner();
    void fallAsleep();

    // In play.
    void frame();
    void drive();
    void survived(ObjectRef by);
    void killed(ObjectRef by);
    void leave();
    void end(ObjectRef effect);

    // The gun.
    void load();
    void shoot();
    void direct(ObjectRef shot, int number);
    void aim();
    void reload();
    void reloaded();
    void burstOver();
    bool fighting() const { return !destroyed_ && orders_.fighting(); }

    NamedObject camera_{*this, "GameCamera"}, aimingPoint_{*this, "aiming point"},
        border_{*this, "DEACTIVATION_ZONE"};
    int fullHealth_ = 0;
    float driven_ = 0;  // seconds
    bool ready_ = false, destroyed_ = false;
    bool reloading_ = false, gunHeld_ = false, laser_ = false;
    ObjectRef gun_, muzzle_, body_, trail_, lastShot_;
    Vec3 smoothAim_;
    Gate firstReload_, warCry_;

    FightOrders orders_{*this,
                        CAN_SHOOT,
                        {.fire = [this] { shoot(); },
                         .load = [this] { load(); },
                         .begin =
                             [this] {
                                 if (!reloading_) sendSignal(*this, "S");
                             }}};
    UnitEffects effects_{*this, ALL_FX};
    SightLine sight_{*this};
    Mover mover_{*this};
    SoundPlay cry_{*this};
    ClipPlay gunClip_{*this};
    Recoil recoil_{*this};
    HealthBar bar_{*this, [this] { setUp(); }};
    HitFlash flash_{*this, [this] { return ShowDamage_On; }, {.depth = Depth::alone}};
    Hits hits_{
        *this,
        UnitCollider,
        Health,
        flash_,
        {.survived = [this](ObjectRef by) { survived(by); },
         .killed = [this](ObjectRef by) { killed(by); },
         .judge = [this](ObjectRef) { return is_Kamikzy ? Verdict::kill : Verdict::damage; }}};
    Burst burst_{*this,
                 [this] {
                     if (fighting()) sendSignal(*this, "S");
                 },
                 [this] { burstOver(); }};
    Delay loading_{*this, [this] { reload(); }};
    Delay lead_{*this, [this] { reloaded(); }};
    HeldFire heldFire_{*this,
                       [this] {
                           if (!fighting()) return;
                           reloading_ = true;
                           reload();
                       },
                       {.warning = 0}};
    Delay holdGun_{*this, [this] { gunHeld_ = false; }};
    Spawner blast_{*this, [this](ObjectRef) { end(trail_); }};
    NextUpdate leaving_{*this, [this] { leave(); }};
    Death death_{*this, [this] { leaving_.begin(); }};
};
