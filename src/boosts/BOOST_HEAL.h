#pragma once
// Repairs the helicopter at once.
#include "graph/holder.h"

class BOOST_HEAL final : public LogicGraph {
public:
    BOOST_HEAL();

    float DESTROY_DELAY = 3;                                       // seconds that its glow lasts
    std::vector<int> UPGRADE_DATA = {50, 75, 100, 125, 150, 175};  // health by level

    EXPOSE(DESTROY_DELAY, UPGRADE_DATA)

private:
    void heal();
};
