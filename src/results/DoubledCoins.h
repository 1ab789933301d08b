#pragma once
// The offer to double the coins of the flight for a film, which has to be seen to its end.
#include "core/Purse.h"
#include "interface/UpdateCoins.h"
#include "results/WayOn.h"

class DoubledCoins {
public:
    DoubledCoins(FINAL_STATISTIC& results, WayOn& wayOn) : results_(results), wayOn_(wayOn) {}

    void offer();
    void showFilm();

private:
    void awaitEnd();
    void pay();
    void show(int counted);
    void end();

    FINAL_STATISTIC& results_;
    WayOn& wayOn_;
    Purse purse_{results_};
    CoinsToCome toCome_;
    Delay filmPause_{results_, [this] { awaitEnd(); }};
    Interpolate<int> count_{
        results_, {.bound = [this](int counted) { show(counted); }, .finished = [this] { end(); }}};
};
