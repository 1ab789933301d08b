#pragma once
// The player's helicopter: it follows the finger, fires by itself at what it faces, gets hit, dies
// and comes back after a revive. Here stands what data sets and others read; parts.h lists the
// parts that do the work.
#include <memory>
#include <string>

#include "graph/Held.h"
#include "graph/steps.h"

class PlayerControls final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true, countsSteps = true;
    PlayerControls();
    ~PlayerControls() override;

    ObjectRef Aim;                    // what the gun fires at
    Held<bool> BLOCK_DAMAGE = false;  // nothing hurts the helicopter
    Rect camRect;                     // part of the screen that the game camera fills
    float DAMAGE_MULTIPLIER = 1;      // of every bullet and missile
    int DEFAULT_HEALTH = 300;         // of the equipped helicopter
    bool GamePaused = false;          // the pause menu is open
    int GUN_BULLETS_COUNT = 0;
    int GUN_DAMAGE = 0;  // of each bullet
    float GUN_RELOAD_TIME = 0;
    float GUN_SHOOT_INTERVAL = 0;   // seconds
    std::string GUN_VISUAL_PREFAB;  // template of the bullets
    Vec3 HELIC_LOCAL_OFFSET;        // how far the helicopter is behind its target; makes it bank
    bool IAP_SHOP = false;          // touches are not for the helicopter
    bool IS_MAGNIT_ACTIVE = false;  // pickups come by themselves
    ObjectList M_SLOTS;             // mounts of missiles
    int MISS_BULLETS_COUNT = 0;     // missiles in a salvo
    int MISS_DAMAGE = 0;
    float MISS_RELOAD_TIME = 0;      // seconds after a salvo
    float MISS_SHOOT_INTERVAL = 1;   // seconds
    std::string MISS_VISUAL_PREFAB;  // template of the missiles
    Held<float> MoveLerpDelta = 6;   // how fast the helicopter follows, per second
    bool PlayerDestroyed = false;    // until a revive
    int PlayerHealth = 300;
    bool RELATIVE_CONTROLS = false;  // drag anywhere, instead of flying to the finger
    float RELATIVE_CONTROLS_MULTIPLIYER = 2;
    int revives_count = 0;         // offers in this stage, refused ones too
    Rect ScreenRect;               // in pixels
    float SHIELD_REVIVE_TIME = 8;  // seconds
    ObjectList ShowDamage_On;      // meshes that flash when hit
    bool StartCheksDone = false;   // play has begun

    EXPOSE(Aim, BLOCK_DAMAGE, camRect, DAMAGE_MULTIPLIER, DEFAULT_HEALTH, GamePaused,
           GUN_BULLETS_COUNT, GUN_DAMAGE, GUN_RELOAD_TIME, GUN_SHOOT_INTERVAL, GUN_VISUAL_PREFAB,
           HELIC_LOCAL_OFFSET, IAP_SHOP, IS_MAGNIT_ACTIVE, M_SLOTS, MISS_BULLETS_COUNT, MISS_DAMAGE,
           MISS_RELOAD_TIME, MISS_SHOOT_INTERVAL, MISS_VISUAL_PREFAB, MoveLerpDelta,
           PlayerDestroyed, PlayerHealth, RELATIVE_CONTROLS, RELATIVE_CONTROLS_MULTIPLIYER,
           revives_count, ScreenRect, SHIELD_REVIVE_TIME, ShowDamage_On, StartCheksDone)

    bool lastLife = false;  // for the parts: no revive is offered

private:
    void enterStage();
    void measureScreen();
    void noteViewport();
    bool heedsTouch() const;
    void fly();
    void feelButtons();

    NamedObject interface_{*this, "Camera3dGUI"};
    NamedObject gameCamera_{*this, "GameCamera"}, cameraShake_{*this, "CameraShakeContainer"};
    bool escorting_ = false;  // a train or a carrier is in the stage
    ClipPlay cameraClip_{*this};
    Delay viewportReady_{*this, [this] { noteViewport(); }};
    const std::unique_ptr<struct PlayerParts> parts_;
};
