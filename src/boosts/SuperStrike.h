#pragma once
// Shells fall on the strip ahead, one after the other, while time runs slower.
#include "graph/holder.h"

class SuperStrike final : public LogicGraph {
public:
    std::vector<int> UPGRADE_DATA = {100, 125, 150, 175, 200};  // damage by level
    int CURENT_DAMAGE = 0;
    float timeScale = 0.5;

    static void expose(Exposed<SuperStrike>& values) {
        values("UPGRADE_DATA", &SuperStrike::UPGRADE_DATA);
        values("CURENT_DAMAGE", &SuperStrike::CURENT_DAMAGE);
        values("timeScale", &SuperStrike::timeScale);
    }
};
