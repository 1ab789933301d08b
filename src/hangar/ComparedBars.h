#pragma once
// Two bars, one over the other, compare what a card of the hangar offers with what is in use: white
// is what both have, green what the offer adds, red what it lacks.
#include "graph/graph.h"

struct ComparedBars {
    ObjectRef inUse{}, offered{};
    float height;
    int behind, inFront;  // depths of the offered one; the other lies between

    void show(float inUseShare, float offeredShare) const;  // of the most there is
};
