#pragma once
// The player's helicopter: it follows the finger, fires by itself at what it faces, gets hit, dies
// and comes back after a revive.
#include "graph/holder.h"

class PlayerControls final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true;

    ObjectRef Aim;                // what the gun fires at
    bool BLOCK_DAMAGE = false;    // nothing hurts the helicopter
    Rect camRect;                 // part of the screen that the game camera fills
    float DAMAGE_MULTIPLIER = 1;  // of every bullet and missile
    int DEFAULT_HEALTH = 300;     // of the equipped helicopter
    bool GamePaused = false;      // the pause menu is open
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
    float MoveLerpDelta = 6;         // how fast the helicopter follows, per second
    bool PlayerDestroyed = false;    // until a revive
    int PlayerHealth = 300;
    bool RELATIVE_CONTROLS = false;  // drag anywhere, instead of flying to the finger
    float RELATIVE_CONTROLS_MULTIPLIYER = 2;
    int revives_count = 0;         // offers in this stage, refused ones too
    Rect ScreenRect;               // in pixels
    float SHIELD_REVIVE_TIME = 8;  // seconds
    ObjectList ShowDamage_On;      // meshes that flash when hit
    bool StartCheksDone = false;   // play has begun

    static void expose(Exposed<PlayerControls>& values) {
        values("Aim", &PlayerControls::Aim);
        values("BLOCK_DAMAGE", &PlayerControls::BLOCK_DAMAGE);
        values("camRect", &PlayerControls::camRect);
        values("DAMAGE_MULTIPLIER", &PlayerControls::DAMAGE_MULTIPLIER);
        values("DEFAULT_HEALTH", &PlayerControls::DEFAULT_HEALTH);
        values("GamePaused", &PlayerControls::GamePaused);
        values("GUN_BULLETS_COUNT", &PlayerControls::GUN_BULLETS_COUNT);
        values("GUN_DAMAGE", &PlayerControls::GUN_DAMAGE);
        values("GUN_RELOAD_TIME", &PlayerControls::GUN_RELOAD_TIME);
        values("GUN_SHOOT_INTERVAL", &PlayerControls::GUN_SHOOT_INTERVAL);
        values("GUN_VISUAL_PREFAB", &PlayerControls::GUN_VISUAL_PREFAB);
        values("HELIC_LOCAL_OFFSET", &PlayerControls::HELIC_LOCAL_OFFSET);
        values("IAP_SHOP", &PlayerControls::IAP_SHOP);
        values("IS_MAGNIT_ACTIVE", &PlayerControls::IS_MAGNIT_ACTIVE);
        values("M_SLOTS", &PlayerControls::M_SLOTS);
        values("MISS_BULLETS_COUNT", &PlayerControls::MISS_BULLETS_COUNT);
        values("MISS_DAMAGE", &PlayerControls::MISS_DAMAGE);
        values("MISS_RELOAD_TIME", &PlayerControls::MISS_RELOAD_TIME);
        values("MISS_SHOOT_INTERVAL", &PlayerControls::MISS_SHOOT_INTERVAL);
        values("MISS_VISUAL_PREFAB", &PlayerControls::MISS_VISUAL_PREFAB);
        values("MoveLerpDelta", &PlayerControls::MoveLerpDelta);
        values("PlayerDestroyed", &PlayerControls::PlayerDestroyed);
        values("PlayerHealth", &PlayerControls::PlayerHealth);
        values("RELATIVE_CONTROLS", &PlayerControls::RELATIVE_CONTROLS);
        values("RELATIVE_CONTROLS_MULTIPLIYER", &PlayerControls::RELATIVE_CONTROLS_MULTIPLIYER);
        values("revives_count", &PlayerControls::revives_count);
        values("ScreenRect", &PlayerControls::ScreenRect);
        values("SHIELD_REVIVE_TIME", &PlayerControls::SHIELD_REVIVE_TIME);
        values("ShowDamage_On", &PlayerControls::ShowDamage_On);
        values("StartCheksDone", &PlayerControls::StartCheksDone);
    }
};
