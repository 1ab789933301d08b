#pragma once
// The coins and the score of a flight become the player's: booked as soon as it ends, and seen as
// they count up on the results.
#include "core/Purse.h"
#include "interface/UpdateCoins.h"
#include "results/Earnings.h"

class Payout {
public:
    Payout(FINAL_STATISTIC& results, const Earnings& earnings, Action counted)
        : results_(results), earnings_(earnings), counted_(std::move(counted)) {}

    void book();
    void show();
    void finish();  // counts no longer: all is there
    bool running() const { return pause_.running() || score_.running() || coins_.running(); }

private:
    void showOrigins();
    void count();
    void showScore(int counted);
    void end();
    void playEnd();
    void flashTotal();

    FINAL_STATISTIC& results_;
    const Earnings& earnings_;
    Action counted_;
    Purse purse_{results_};
    CoinsToCome toCome_;
    SoundPlay sound_{results_};
    // In the order in which they move on within a frame.
    Interpolate<int> score_{
        results_,
        {.bound = [this](int counted) { showScore(counted); }, .finished = [this] { playEnd(); }}};
    Delay pause_{results_, [this] { count(); }};
    Interpolate<int> coins_{
        results_,
        {.bound = [this](int left) { toCome_.leave(left); }, .finished = [this] { end(); }}};
};
