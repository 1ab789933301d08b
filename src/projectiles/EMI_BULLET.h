#pragma once
// EMP field: while anything is inside it, the world and the helicopter crawl.
#include "graph/Held.h"
#include "graph/steps.h"

class EMI_BULLET final : public LogicGraph {
public:
    EMI_BULLET();

    float ACTIVE_TIME = 3;  // seconds

    static void expose(Exposed<EMI_BULLET>& values) { values.all<&EMI_BULLET::ACTIVE_TIME>(); }

private:
    void arm();
    void slowDown();
    void letGo();
    void leave();

    NamedObject follower_{*this, "DEFAULT FOLOWER"};
    Hold<float> stage_{*this}, helicopter_{*this};
    Delay life_{*this, [this] { leave(); }};
};
