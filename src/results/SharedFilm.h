#pragma once
// The film of a flight that was recorded: the player can share it, and is paid for that.
#include "core/Purse.h"
#include "results/Earnings.h"

class SharedFilm {
public:
    SharedFilm(FINAL_STATISTIC& results, const Earnings& earnings)
        : results_(results), earnings_(earnings) {}

    void offer();
    void share();
    void pay();

private:
    void awaitClose();

    FINAL_STATISTIC& results_;
    const Earnings& earnings_;
    Purse purse_{results_};
    bool sharing_ = false;
    Delay pause_{results_, [this] { awaitClose(); }};
};
