#pragma once
// The bar that shows how far the helicopter has come, and where its last flight ended.
#include "graph/holder.h"

class DistanceRuller final : public LogicGraph {
public:
    float update_rate = 1;  // seconds between two steps of the marker
    ObjectRef z_Progress;   // the marker
    ObjectRef z_deathMark;

    static void expose(Exposed<DistanceRuller>& values) {
        values("update_rate", &DistanceRuller::update_rate);
        values("z_Progress", &DistanceRuller::z_Progress);
        values("z_deathMark", &DistanceRuller::z_deathMark);
    }
};
