#pragma once
// What rockets have in common: how they find their target and how they end.
#include "graph/library.h"

// Turns toward a target several times; each turn begins where the rocket looks by then and heads
// for what is the target by then. Without a target the steering is over.
class Homing {
public:
    struct Way {
        float seconds;  // of a turn
        LockAxis lock = LockAxis::none;
    };
    Homing(LogicGraph& graph, const ObjectRef& target, Way way, Action done = {})
        : graph_(graph), target_(target), way_(way), done_(std::move(done)), turn_(graph, [this] {
              goOn();
          }) {}

    void begin(int turns, float firstSeconds) {
        left_ = turns;
        turn(firstSeconds);
    }
    void begin(int turns) { begin(turns, way_.seconds); }
    void setSeconds(float seconds) { way_.seconds = seconds; }  // from the next turn on

private:
    void turn(float seconds) {
        left_--;
        turn_.begin(graph_.own(), target_, seconds, way_.lock);
    }
    void goOn() {
        if (left_ > 0)
            turn(way_.seconds);
        else if (done_)
            done_();
    }

    LogicGraph& graph_;
    const ObjectRef& target_;
    Way way_;
    Action done_;
    TurnToFace turn_;
    int left_ = 0;
};

// How a rocket blows up; its trail (the first "FX" below it) stays in the air for a while.
struct RocketEnd {
    const char* folder;  // of the explosion
    float trailStays;    // seconds
    Depth trailDepth = Depth::alone;
    bool goesWithoutTrail = false;  // otherwise a rocket without a trail flies on
};
void blowUp(const LogicGraph& rocket, const RocketEnd& end);
