#pragma once
// What a reward is worth.
#include "graph/holder.h"

class MissionValues final : public LogicGraph {
public:
    float GOAL_VALUE = 0;   // coins
    int SKIP_PRICE = 0;     // used by nobody
    int XP_ONCOMPLETE = 1;  // used by nobody

    static void expose(Exposed<MissionValues>& values) {
        values("GOAL_VALUE", &MissionValues::GOAL_VALUE);
        values("SKIP_PRICE", &MissionValues::SKIP_PRICE);
        values("XP_ONCOMPLETE", &MissionValues::XP_ONCOMPLETE);
    }
};
