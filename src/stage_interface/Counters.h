#pragma once
// Two plain numbers: how far the helicopter has flown, and for how many seconds.
#include "graph/holder.h"
#include "graph/steps.h"

class Counters final : public LogicGraph {
public:
    Counters();

private:
    void count();

    NamedObject distance_{*this, "Distace"}, timer_{*this, "Timer"},
        frame_{*this, "_PlayerControls"};
    float farthest_ = 0;  // where the way leads round and back, nothing flown is taken away
    int startedAt_ = 0;   // seconds of game time
    Delay pause_{*this, [this] { count(); }};
};
