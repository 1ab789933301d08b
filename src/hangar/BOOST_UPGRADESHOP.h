#pragma once
// A boost in the hangar, raised by five levels for coins.
#include "core/Purse.h"
#include "graph/holder.h"
#include "graph/steps.h"

class BOOST_UPGRADESHOP final : public LogicGraph {
public:
    static constexpr int kTopLevel = 5;
    BOOST_UPGRADESHOP();

    std::string NAME;                 // the boost's level is stored under it
    int PREF_STATE = 0;               // its level; below 0: locked
    std::vector<int> UPGRADE_PRICES;  // coins, from each level to the next
    std::vector<int> STRENGTH;        // at each level: seconds, damage or health
    ObjectList UPGRADE_SLOTS;         // lit up to the one of its level
    int CURENT_PRICE = 0;
    NamedObject PRICE{*this, "PRICE"}, ACTIVE{*this, "ACTIVE"}, COMPLETE{*this, "COMPLETE"};
    ObjectRef LOCKED;

    EXPOSE(NAME, PREF_STATE, UPGRADE_PRICES, STRENGTH, UPGRADE_SLOTS, CURENT_PRICE, PRICE, ACTIVE,
           COMPLETE, LOCKED)

private:
    void showLevel();
    void showGain();
    void buy();

    Purse purse_{*this};
    ForEach<ObjectRef> slots_;
};
