#pragma once
// Pulls the player's frame, with helicopter and camera, along the stage.
#include "graph/holder.h"

class Scrolling final : public LogicGraph {
public:
    NamedObject FOLOWER_TARGET{*this, "DEFAULT FOLOWER"};  // what the frame follows
    float CAMERA_Z_OFFSET = 500;                           // how far behind it the frame stays
    float FOLOWER_DELTA = 10;                              // how fast it catches up, per second
    float FOLOWER_REACH_TIME = 10;
    float ScrollSpeed = 65;          // measured, units per second
    float DEFAULT_SPEED = 65;        // units per second
    bool ORBIT = false;              // circles the object "ORBIT" instead
    float ORBIT_SPEED = 1;           // degrees per second
    float SHIELD_DISTANCE_TIME = 8;  // seconds, after the distance boost
    std::string STAGE_MODE;          // "CARIER", "TRAIN" or "DEFAULT"

    static void expose(Exposed<Scrolling>& values) {
        values("FOLOWER_TARGET", &Scrolling::FOLOWER_TARGET);
        values("CAMERA_Z_OFFSET", &Scrolling::CAMERA_Z_OFFSET);
        values("FOLOWER_DELTA", &Scrolling::FOLOWER_DELTA);
        values("FOLOWER_REACH_TIME", &Scrolling::FOLOWER_REACH_TIME);
        values("ScrollSpeed", &Scrolling::ScrollSpeed);
        values("DEFAULT_SPEED", &Scrolling::DEFAULT_SPEED);
        values("ORBIT", &Scrolling::ORBIT);
        values("ORBIT_SPEED", &Scrolling::ORBIT_SPEED);
        values("SHIELD_DISTANCE_TIME", &Scrolling::SHIELD_DISTANCE_TIME);
        values("STAGE_MODE", &Scrolling::STAGE_MODE);
    }
};
