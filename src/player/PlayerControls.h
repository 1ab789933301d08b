#pragma once
// The player's helicopter: it follows the finger, fires by itself at what it faces, gets hit, dies
// and comes back after a revive.
#include "combat/units.h"
#include "core/StageOutcome.h"
#include "core/_PlayerDATA.h"
#include "graph/steps.h"
#include "interface/Tap.h"
#include "player/HealthDisplay.h"

class Camera;

class PlayerControls final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true, countsSteps = true;
    PlayerControls();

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

    static void expose(Exposed<PlayerControls>& values);

private:
    static constexpr float kAhead = 75;  // how far above the finger the helicopter flies
    struct ShotSounds {
        std::vector<std::string> clips;
        float volume = 0;
    };

    // --- the stage begins (start.cpp)
    void enterStage();
    void findHub();
    void measureScreen();
    float screenHeight() const;
    void nextStep(const char* signal);
    void findMuzzles();
    void stayGrounded();
    void hangFlare();
    void prepareFlight();
    void noteDistanceBoost() { distanceBoost_ = true; }
    void noteViewport();
    void flyIn();
    void openShop();
    void closeShop();
    void explainControls();
    void beginPlay();

    // --- what it carries (equipment.cpp)
    void equipHelicopter();
    void equipGuns();
    void equipMissiles();
    void mount(ObjectRef slot, const std::string& weapon);
    void loadWeapons();
    void loadSounds();

    // --- the finger (touch.cpp, dragging.cpp, taps.cpp)
    void feelFinger();
    void beginTouch();
    void slideOffButton();
    void steer();
    void flyToFinger();
    void endTouch();
    void askForPause();
    void followDrag();
    void anchorDrag();
    void measureBounds();
    void measureBound(Vec2 pixel, ObjectRef mark);
    void buyBoost();
    void answerOffer();
    void usePauseMenu();
    void choose(ObjectRef button);
    void chooseControls(int controls);
    void chooseRecording(bool on);
    void resume();
    void stop();
    void giveUp();
    ObjectRef buttonAtFinger(float reach) const;

    // --- flight (flight.cpp, orbit.cpp)
    void fly();
    void flyStraight();
    void moveCamera(float x);
    void flyInOrbit();
    void tuneInOrbit(float pitch);
    void followInOrbit();
    void moveInOrbit(Vec3 place);
    void moveCameraInOrbit(float x);
    void takeAttitude();
    void leanSoftly();
    bool orbiting() const;
    float enginePitch() const { return steering_ ? 1.3f : 1; }
    const Camera* gameCamera() const;
    RayResult surfaceBehind(Vec2 pixel, float reach) const;

    // --- weapons (guns.cpp, missiles.cpp)
    void aimGun();
    void fire();
    void endShot();
    void checkHeight();
    void aimMissile();
    void launch();
    void countLaunch();
    void beginSalvo();
    int shotDamage(int damage) const;

    // --- damage, death and revive (damage.cpp, death.cpp)
    Verdict judge(ObjectRef hitter) const;
    ObjectList flashingParts() const;
    void soundHit();
    void survive();
    void showHeal();
    void beShotDown();
    void countForLife(const char* key, int PlayerDATA::*total);
    void die();
    void dieLate();
    void loseLastLife();
    void offerRevive();
    void setMusicVolume(float volume);
    void comeBack();
    void raiseShield();
    void endStage();
    void failMission();
    void showResults();

    StageOutcome outcome_{*this};
    NamedObject profile_{*this, "_PlayerDATA"}, system_{*this, "_SystemObjects"};
    NamedObject interface_{*this, "Camera3dGUI"}, healthBar_{*this, "HEALTH_PROGRESS"};
    NamedObject gameCamera_{*this, "GameCamera"}, cameraShake_{*this, "CameraShakeContainer"};
    NamedObject cameraContainer_{*this, "CameraContainer"}, flare_{*this, "Blik"};
    NamedObject frame_{*this, "_PlayerControls"}, orbit_{*this, "ORBIT"};
    NamedObject geometry_{*this, "HelicGeom"};  // all that can be seen of the helicopter
    WatchedObject helicopter_{*this, "Helic"};
    ObjectRef hub_;

    bool escorting_ = false;      // a train or a carrier is in the stage
    bool distanceBoost_ = false;  // whoever scrolls the stage begins play
    bool shopOpen_ = false;
    bool lastLife_ = false;  // no revive is offered
    float aimLine_ = 0;      // share of the screen's height
    Delay hubSearch_{*this, [this] { findHub(); }};
    Delay viewportReady_{*this, [this] { noteViewport(); }};
    ClipPlay cameraClip_{*this};

    // The missiles' slots come before the guns': both walks go one slot further in each update.
    ObjectRef model_;  // the equipped helicopter
    std::string modelName_, gunName_, missileName_;
    ObjectList muzzles_, launchers_;
    ObjectList mounted_;  // guns and missiles that can be seen
    ForEach<ObjectRef> missileSlots_{*this,
                                     [this](const ObjectRef& slot) { mount(slot, missileName_); },
                                     [this] { nextStep("GET_LOCATORS"); }};
    ForEach<ObjectRef> gunSlots_{*this, [this](const ObjectRef& slot) { mount(slot, gunName_); },
                                 [this] { nextStep("EquipMISS"); }};
    Interpolate<Vec3> flyIn_{*this,
                             {.bound = [this](Vec3 at) { setLocalPosition(goalAhead_, at); }}};
    Delay shopOpening_{*this, [this] { openShop(); }};
    Delay shopClosing_{*this, [this] { closeShop(); }};
    Delay explanation_{*this, [this] { explainControls(); }};

    // The finger moves the goal; the helicopter flies to a point ahead of it.
    NamedObject goal_{*this, "HelicMovePos"}, goalAhead_{*this, "HelicMovePos_OFFSET"};
    NamedObject fingerMark_{*this, "_RELATIVE_TOUCH"};
    NamedObject dragStart_{*this, "_RELATIVECONTROLSOFFSET"};
    NamedObject goalStart_{*this, "_RELATIVEHELICOFFSET"};
    NamedObject leftBound_{*this, "_RELATIVE_XMIN"}, rightBound_{*this, "_RELATIVE_XMAX"};
    NamedObject lowBound_{*this, "_RELATIVE_ZMIN"}, highBound_{*this, "_RELATIVE_ZMAX"};
    Vec2 finger_;  // pixels, inside the game's picture
    bool steering_ = false, dragAnchored_ = false;
    float cameraAtAnchor_ = 0;
    ObjectRef touchedButton_;  // on which the touch began
    Delay pause_{*this, [this] { GamePaused = true; }};

    NamedObject directControls_{*this, "touch_controls"};
    NamedObject relativeControls_{*this, "relative_controls"};
    NamedObject recordingOn_{*this, "ON_rec"}, recordingOff_{*this, "OFF_rec"};
    NamedObject menuCamera_{*this, "PAUSE_MENU_CAMERA"};
    Tap tap_{*this, interface_, layer::interface}, menuTap_{*this, menuCamera_, layer::interface};
    Delay resumed_{*this, [this] { GamePaused = false; }};
    Delay stopped_{*this, [this] { giveUp(); }};

    NamedObject aim_{*this, "aim_pos"}, aimMark_{*this, "AimsDetection"};
    NamedObject heading_{*this, "lookAtBox"}, lookPoint_{*this, "HELIC_LOOK_POS"};
    Vec3 target_;  // where the helicopter flies to
    Quat seenAttitude_;
    float cameraX_ = 0, orbitYaw_ = 0;
    bool engineSounds_ = false;
    // In the order in which they move things within a frame.
    Ease<float> cameraWay_{*this, {.changed = [this](float x) { moveCamera(x); }}};
    Ease<float> orbitPitch_{*this, {.changed = [this](float pitch) { tuneInOrbit(pitch); }}};
    Ease<Vec3> orbitWay_{*this, {.changed = [this](Vec3 place) { moveInOrbit(place); }}};
    Ease<float> orbitCameraWay_{*this, {.changed = [this](float x) { moveCameraInOrbit(x); }}};

    NamedObject airSight_{*this, "air"};
    NamedObject nearSight_{*this, "ground1"}, farSight_{*this, "ground2"};
    NamedObject bullets_{*this, "BULLETS_CONTAINER"}, muzzleFlash_{*this, "mgSplash"};
    ShotSounds gunSounds_, missileSounds_;
    bool holdsFire_ = false;
    SoundPlay gunSound_{*this}, missileSound_{*this}, hitSound_{*this};
    Delay gunPause_{*this, [this] { endShot(); }};
    Delay gunRetry_{*this, [this] { aimGun(); }};
    Delay heightCheck_{*this, [this] { sendSignal(*this, "CSA"); }};

    NamedObject missileMark_{*this, "_AGRocketsAim"};
    Vec3 missileAim_;
    int launched_ = 0;  // of the salvo
    Delay missileRetry_{*this, [this] { sendSignal(*this, "AGCheck"); }};
    Delay reload_{*this, [this] { beginSalvo(); }};
    Delay missilePause_{*this, [this] { countLaunch(); }};

    HitFlash hitFlash_{*this, [this] { return flashingParts(); }, {.seconds = 0.2f}};
    Hits hits_{*this,
               helicopter_,
               PlayerHealth,
               hitFlash_,
               {.survived = [this](ObjectRef) { survive(); },
                .killed = [this](ObjectRef) { beShotDown(); },
                .judge = [this](ObjectRef by) { return judge(by); }}};
    HealthDisplay hitDisplay_{*this, healthBar_}, healDisplay_{*this, healthBar_};

    NamedObject offerPlace_{*this, "REVIVE_POS"}, ruler_{*this, "distance"};
    ObjectRef offer_, music_;
    bool offerOpen_ = false;
    bool deathShown_ = false;
    Delay stageEnd_{*this, [this] { endStage(); }};
    Delay offerOver_{*this, [this] { offerOpen_ = false; }};
    Delay failure_{*this, [this] { showResults(); }};
    Interpolate<float> musicFade_{
        *this,
        {.bound = [this](float volume) { setMusicVolume(volume); },
         .finished = [this] { switchOff(music_, Depth::withDescendants); }}};
    Destroyer shield_{*this, [this] { BLOCK_DAMAGE = false; }};
};
