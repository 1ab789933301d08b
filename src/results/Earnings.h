#pragma once
// What a flight earns, counted while it lasts: coins for the way and for what was done on it, and
// the score.
#include <vector>

#include "graph/library.h"
#include "results/FINAL_STATISTIC.h"

class Earnings {
public:
    explicit Earnings(FINAL_STATISTIC& results) : results_(results) {}

    void begin();
    void count();
    bool end();  // false: it was told before
    int worthOf(float distance) const;
    int score() const { return score_; }

private:
    float ofThisStage(const std::vector<float>& factors) const;

    FINAL_STATISTIC& results_;
    NamedObject frame_{results_, "_PlayerControls"};
    float stageFactor_ = 0, distanceFactor_ = 0;
    int score_ = 0;
    bool over_ = false;
    Delay pause_{results_, [this] { sendSignal(results_, "E"); }};
};
