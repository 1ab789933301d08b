#pragma once
// The helicopter's health bar: it flashes, then takes the width of the health that was left.
#include "graph/steps.h"

class HealthDisplay {
public:
    HealthDisplay(LogicGraph& graph, const ObjectRef& bar)
        : graph_(graph), bar_(bar), flash_(graph, [this] { settle(); }) {}

    void show(int health, int full);
    void stop() { flash_.stop(); }

private:
    void settle();

    LogicGraph& graph_;
    const ObjectRef& bar_;
    float width_ = 0;
    Delay flash_;
};
