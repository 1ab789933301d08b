#pragma once
// Where the player is, for the reports to analytics.
#include "graph/holder.h"

class Flurry_dataCollection final : public LogicGraph {
public:
    int s_n = 0;   // stage being played
    int s_nn = 0;  // place in the menu

    static void expose(Exposed<Flurry_dataCollection>& values) {
        values.all<&Flurry_dataCollection::s_n, &Flurry_dataCollection::s_nn>();
    }
};
