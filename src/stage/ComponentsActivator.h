#pragma once
// A zone below a ground unit that wakes it at the first touch.
#include "graph/holder.h"

class ComponentsActivator final : public LogicGraph {
public:
    ComponentsActivator();
};
