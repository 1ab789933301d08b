#pragma once
// The player's coins as labels show them: each new balance at once, whoever paid or earned, less
// what still counts over to it.
#include "core/Announcement.h"

class World;

class ShownCoins {
public:
    explicit ShownCoins(World& world);

    int now() const;
    Announcement<> changed;

private:
    friend class CoinsToCome;
    World& world_;
    int toCome_ = 0;
};

// Coins that are paid already and are still seen elsewhere: a reward, the earnings of a flight. The
// balance gets the rest at the latest when they or their graph end, so no label stops half-way.
class CoinsToCome {
public:
    CoinsToCome() = default;
    CoinsToCome(const CoinsToCome&) = delete;
    ~CoinsToCome() { end(); }

    void begin(World& world, int coins);  // before they are paid
    void leave(int coins);                // so many are still to come
    void end() { leave(0); }

private:
    ShownCoins* shown_ = nullptr;
    int coins_ = 0;
};
