#pragma once
// An aircraft that has done its part turns to one side, gathers speed and is gone.
#include "graph/library.h"

class FlyOff {
public:
    struct Way {
        float speed;           // units per second ...
        float speedUp = 1;     // ... reached after so many seconds
        float turn = 0;        // degrees per second
        float straighten = 0;  // seconds from then until it no longer turns
        float farAway = 0;     // seconds from then until it is gone
    };
    FlyOff(LogicGraph& graph, Way way);

    void begin();
    void frame();  // once a frame
    bool begun() const { return begun_; }

private:
    LogicGraph& graph_;
    const Way way_;
    float speed_ = 0, turn_;
    bool begun_ = false, turnsRight_ = false;
    Mover mover_;
    Interpolate<float> speedUp_, straighten_;
};
