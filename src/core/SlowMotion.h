#pragma once
// Slow motion of a boost, an offer, a lesson or a falling wagon; of several the slowest counts. It
// ends with its graph, and from the closing banner on time runs as usual, whatever still lasts.
#include "graph/Held.h"

class SlowMotion {
public:
    explicit SlowMotion(const LogicGraph& graph) : graph_(graph), hold_(graph) {}

    void set(float scale);             // from the next frame on; 1 is none
    static void endAll(World& world);  // and no other begins in this scene

private:
    const LogicGraph& graph_;
    Hold<float> hold_;
};
