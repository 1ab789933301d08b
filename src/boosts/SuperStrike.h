#pragma once
// Shells fall on the strip ahead, one after the other, while time runs slower.
#include "core/SlowMotion.h"
#include "graph/holder.h"
#include "graph/steps.h"

class SuperStrike final : public LogicGraph {
public:
    SuperStrike();

    std::vector<int> UPGRADE_DATA = {100, 125, 150, 175, 200};  // damage by level
    int CURENT_DAMAGE = 0;
    float timeScale = 0.5;

    EXPOSE(UPGRADE_DATA, CURENT_DAMAGE, timeScale)

private:
    void begin();
    void shellNext();
    void explode();

    ObjectList points_;  // still to be hit
    Vec3 target_;
    MoveTo shell_{*this, [this] { explode(); }};
    SlowMotion slow_{*this};
    Delay slowDown_{*this, [this] { slow_.set(timeScale); }};
    Delay speedUp_{*this, [this] { slow_.set(1); }};
};
