#pragma once
// Plain numbers of this flight: coins earned, how far the helicopter has flown and for how long.
#include "graph/holder.h"
#include "graph/steps.h"
#include "interface/Pulse.h"

class Counters final : public LogicGraph {
public:
    Counters();

private:
    void count();
    void countCoins();

    NamedObject distance_{*this, "Distace"}, timer_{*this, "Timer"}, coins_{*this, "FLIGHT COINS"},
        frame_{*this, "_PlayerControls"}, profile_{*this, "_PlayerDATA"};
    float farthest_ = 0;  // where the way leads round and back, nothing flown is taken away
    int startedAt_ = 0;   // seconds of game time
    int coinsShown_ = 0;
    int heapStep_ = 0;  // how fast a reward is counted; 0: there is none
    Pulse swelling_{*this};
    Delay pause_{*this, [this] { count(); }};
};
