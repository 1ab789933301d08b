#pragma once
// Tables of the hub that many read: briefings and helicopter prices, each with a sign that it is
// filled. The mission lists are not used by anybody.
#include "graph/holder.h"

class GlobalVaraibles_Collection final : public LogicGraph {
public:
    using Texts = std::vector<std::string>;
    using Goals = std::vector<float>;
    using Prices = std::vector<int>;

    Texts brifStages;  // of stage 1, 2 ..., in the player's language
    bool brifStages_ok = false;
    Prices helicPrices;  // in coins
    bool helicPrices_ok = false;
    Texts missionsAA, missionsAX, missionsBB, missionsBX, missionsCC, missionsCX;
    Goals missionsAA_goals, missionsAX_goals, missionsBB_goals, missionsBX_goals, missionsCC_goals,
        missionsCX_goals;
    Prices missionsAA_skipPrice, missionsAX_skipPrice, missionsBB_skipPrice, missionsBX_skipPrice,
        missionsCC_skipPrice, missionsCX_skipPrice;

    EXPOSE(brifStages, brifStages_ok, helicPrices, helicPrices_ok, missionsAA, missionsAA_goals,
           missionsAA_skipPrice, missionsAX, missionsAX_goals, missionsAX_skipPrice, missionsBB,
           missionsBB_goals, missionsBB_skipPrice, missionsBX, missionsBX_goals,
           missionsBX_skipPrice, missionsCC, missionsCC_goals, missionsCC_skipPrice, missionsCX,
           missionsCX_goals, missionsCX_skipPrice)
};
