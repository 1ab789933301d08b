#pragma once
// A zone that calls up a commander with some units when something enters it.
#include "graph/holder.h"

class SpawnSystem final : public LogicGraph {
public:
    SpawnSystem();

    std::string SpwnUnit = "unitComander";  // the commander, below "_RestPoint"
    int units_count = 0;                    // 1 to 5 come

    EXPOSE(SpwnUnit, units_count)

private:
    void callUp();

    NamedObject restPoint_{*this, "_RestPoint"};
};
