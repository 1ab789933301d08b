#pragma once
// The way on from the results. One button leads there, large and in the middle: after a lost flight
// into the same stage; after a won one to the map, where the next stage is already the chosen one.
// When that stage was won before and something better can be bought, to the hangar.
#include "results/BestBuy.h"

class WayOn {
public:
    explicit WayOn(FINAL_STATISTIC& results) : results_(results) {}

    void show();
    int nextStage() const { return next_; }  // 0: the chosen one stays
    const std::string& bestBuy() const { return bestBuy_.key(); }

private:
    int rank() const;
    int stageAfter(int flown) const;
    void showClosedStage() const;
    void lead(ObjectRef leading) const;

    FINAL_STATISTIC& results_;
    BestBuy bestBuy_{results_};
    int next_ = 0;
};
