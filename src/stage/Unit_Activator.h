#pragma once
// A wake-up zone of its own, wherever a scene puts one.
#include "graph/holder.h"

class Unit_Activator final : public LogicGraph {
public:
    Unit_Activator();

    ObjectRef ColliderToAct;  // what touched the zone last

    EXPOSE(ColliderToAct)
};
