#pragma once
// Helicopters that the store sells for a day, each from a certain stage on. "rec.ini" keeps them.
#include <cstdint>
#include <string>

#include "core/Dictionary.h"

class World;

class SaleOffers {
public:
    explicit SaleOffers(World& world) : world_(world) {}

    // Begins the offer of that stage, if there is one and the store knows its price.
    void begin(int stage, const Dictionary<int>& settings);

    // Whether one is on. The rest describes that one.
    bool isOn();
    const std::string& helicopter() const { return helicopter_; }  // "H03_B": it is then bought
    const std::string& product() const { return product_; }        // as the store knows it
    const std::string& price() const { return price_; }            // in the store's words
    std::string timeLeft() const;                                  // "07:05", hours and minutes

    // Paid for, maybe in an earlier run of the game. False: it is no helicopter.
    bool handOver(const std::string& product);

    // Its window opens by itself once.
    bool isNew();
    void noteSeen();

private:
    bool isOn(int offer);
    void keep(const Dictionary<int64_t>& values);
    Dictionary<int64_t>& kept();
    int64_t secondsSince(int64_t ticks) const;

    World& world_;
    Dictionary<int64_t> kept_;
    bool loaded_ = false;
    std::string helicopter_, product_, price_;
    int64_t secondsLeft_ = 0;
};
