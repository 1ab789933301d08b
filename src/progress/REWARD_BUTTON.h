#pragma once
// Coins for a used-up list of missions: they count over to the player's, and the slot is done.
#include "core/Purse.h"
#include "graph/holder.h"
#include "graph/steps.h"
#include "interface/UpdateCoins.h"

class REWARD_BUTTON final : public LogicGraph {
public:
    REWARD_BUTTON();

    std::string MISSION_NAME, MISSION_TYPE;
    ObjectRef VALUE;  // the label with the coins

    EXPOSE(MISSION_NAME, MISSION_TYPE, VALUE)

private:
    void begin();
    void pay(float value);
    void countOver();
    void leave();

    NamedObject window_{*this, "Chalanges"}, balanceLabel_{*this, "MONEY"};
    Purse purse_{*this};
    int coins_ = 0;
    CoinsToCome toCome_;

    Interpolate<Vec3> slideIn_;
    Delay shown_;
    Interpolate<int> coinCount_;
    Interpolate<Vec3> shrinking_, flattening_;
};
