#pragma once
// A pressed thing swells a little and shrinks back.
#include "graph/steps.h"

class Pulse {
public:
    explicit Pulse(LogicGraph& graph, ObjectAction finished = {});
    void begin(ObjectRef object, float size = 1.1f, float up = 0.05f, float down = 0.1f);
    bool running() const { return swells_.running() || shrinks_.running(); }

private:
    ObjectAction finished_;
    ObjectRef object_;
    float down_ = 0;
    Interpolate<Vec3> swells_, shrinks_;
};
