#pragma once
// Where the player is, for the reports to analytics.
#include "graph/holder.h"

class Flurry_dataCollection final : public LogicGraph {
public:
    int s_n = 0;   // stage being played
    int s_nn = 0;  // place in the menu

    EXPOSE(s_n, s_nn)
};
