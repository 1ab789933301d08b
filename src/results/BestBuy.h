#pragma once
// The best that the player can buy right now: a better helicopter, else a better weapon. The button
// to the hangar shows it.
#include <string>

#include "results/FINAL_STATISTIC.h"

class BestBuy {
public:
    explicit BestBuy(FINAL_STATISTIC& results) : results_(results) {}

    bool show(int rank);                             // the player's. false: there is nothing to buy
    const std::string& key() const { return key_; }  // "G3", "H02"; empty: there is nothing

private:
    struct Offer {
        std::string key, name;
    };
    Offer helicopter() const;
    Offer weapon(const std::string& kind, int rank) const;
    void place(const char* view, const std::string& model) const;

    FINAL_STATISTIC& results_;
    std::string key_;
};
