#pragma once
// What a reward is worth.
#include "graph/holder.h"

class MissionValues final : public LogicGraph {
public:
    float GOAL_VALUE = 0;   // coins
    int SKIP_PRICE = 0;     // used by nobody
    int XP_ONCOMPLETE = 1;  // used by nobody

    EXPOSE(GOAL_VALUE, SKIP_PRICE, XP_ONCOMPLETE)
};
