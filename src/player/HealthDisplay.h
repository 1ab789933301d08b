#pragma once
// The helicopter's health bar: it flashes, then takes the width of the health that was left.
#include "graph/steps.h"

class HealthDisplay {
public:
    explicit HealthDisplay(LogicGraph& graph) : graph_(graph) {}

    void show(int health, int full);
    void fill();
    void empty();

private:
    void settle();

    LogicGraph& graph_;
    NamedObject bar_{graph_, "HEALTH_PROGRESS"};
    float width_ = 0;
    Delay flash_{graph_, [this] { settle(); }};
};
