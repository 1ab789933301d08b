#pragma once
// Knows where guns and missiles are mounted on the helicopters of the hangar.
#include "graph/holder.h"
#include "graph/steps.h"

class SHOP_DATA final : public LogicGraph {
public:
    SHOP_DATA();

    ObjectList HELICS_GUNSLOTS;
    ObjectList HELICS_MISSLOTS;

    EXPOSE(HELICS_GUNSLOTS, HELICS_MISSLOTS)

private:
    NamedObject helicopters_{*this, "HelicsBar"};
};
