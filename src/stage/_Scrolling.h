#pragma once
// Pulls the player's frame, with helicopter and camera, along the stage. In a fight around a boss
// it circles instead; the distance boost carries it quickly forward.
#include "graph/Held.h"
#include "graph/steps.h"

class Scrolling final : public LogicGraph {
public:
    Scrolling();

    NamedObject FOLOWER_TARGET{*this, "DEFAULT FOLOWER"};  // what the frame follows
    float CAMERA_Z_OFFSET = 500;                           // how far behind it the frame stays
    float FOLOWER_DELTA = 10;                              // how fast it catches up, per second
    float FOLOWER_REACH_TIME = 10;
    float ScrollSpeed = 65;          // measured once a second, units per second
    float DEFAULT_SPEED = 65;        // what the stage returns to after the distance boost
    bool ORBIT = false;              // circles the object "ORBIT" instead
    float ORBIT_SPEED = 1;           // degrees per second
    float SHIELD_DISTANCE_TIME = 8;  // seconds, after the distance boost
    std::string STAGE_MODE;          // "CARIER", "TRAIN" or "DEFAULT"

    EXPOSE(FOLOWER_TARGET, CAMERA_Z_OFFSET, FOLOWER_DELTA, FOLOWER_REACH_TIME, ScrollSpeed,
           DEFAULT_SPEED, ORBIT, ORBIT_SPEED, SHIELD_DISTANCE_TIME, STAGE_MODE)

private:
    void begin();
    void measureSpeed();
    void follow();
    void place(float z);
    void circle();

    // --- the distance boost (distance_boost.cpp)
    void askForBoost();
    void beginBoost();
    void squeezeButton(float width);
    void dropButton();
    void checkBoost(float z);
    void endBoost();
    void endShield();

    NamedObject frame_{*this, "_PlayerControls"}, orbit_{*this, "ORBIT"};
    NamedObject aimMark_{*this, "AimsDetection"}, hub_{*this, "_GlobalDATA"};
    Vec3 framePlace_;
    float measuredZ_ = 0;
    bool orbitEntered_ = false;
    Mover turn_{*this};
    Delay measurement_{*this, [this] { measureSpeed(); }};
    Ease<float> way_{*this, {.changed = [this](float z) { place(z); }}};

    NamedObject cameraShake_{*this, "CameraShakeContainer"}, zones_{*this, "ActionZONE"};
    NamedObject boostButton_{*this, "BOOST_DISTANCE"}, helicopter_{*this, "Helic"};
    NamedObject system_{*this, "_SystemObjects"};
    bool boosting_ = false, cameraToReturn_ = true;
    ClipPlay cameraClip_{*this};
    Delay boostStart_{*this, [this] { beginBoost(); }};
    Interpolate<float> squeeze_{*this,
                                {.changed = [this](float width) { squeezeButton(width); },
                                 .finished = [this] { dropButton(); }}};
    Hold<bool> protection_{*this};
    Destroyer shield_{*this, [this] { endShield(); }};
};
