#pragma once
// One switch for many: when it is switched on, it switches on what it lists, and goes.
#include "graph/holder.h"

class activate_me final : public LogicGraph {
public:
    activate_me();

    ObjectList activateObj;
    std::vector<std::string> components;  // of each of the objects

    EXPOSE(activateObj, components)
};
