#pragma once
// Whoever is outside and stays silent is waited for 30 seconds, however slowly the game runs
// meanwhile. What comes later still counts.
#include "engine/clock.h"

class Patience {
public:
    void begin(const Clock& clock) {
        clock_ = &clock;
        end_ = clock.realTime() + 30;
    }
    bool lasts() const { return clock_ && clock_->realTime() < end_; }

private:
    const Clock* clock_ = nullptr;
    double end_ = 0;
};
