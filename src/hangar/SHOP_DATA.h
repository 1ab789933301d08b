#pragma once
// Knows where guns and missiles are mounted on the helicopters of the hangar.
#include "graph/holder.h"
#include "graph/steps.h"

class SHOP_DATA final : public LogicGraph {
public:
    SHOP_DATA();

    ObjectList HELICS_GUNSLOTS;
    ObjectList HELICS_MISSLOTS;

    static void expose(Exposed<SHOP_DATA>& values) {
        values.all<&SHOP_DATA::HELICS_GUNSLOTS, &SHOP_DATA::HELICS_MISSLOTS>();
    }

private:
    NamedObject helicopters_{*this, "HelicsBar"};
};
