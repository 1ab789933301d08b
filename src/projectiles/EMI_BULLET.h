#pragma once
// EMP field: while anything is inside it, the world and the helicopter crawl.
#include "graph/holder.h"
#include "graph/steps.h"

class EMI_BULLET final : public LogicGraph {
public:
    EMI_BULLET();

    float ACTIVE_TIME = 3;  // seconds

    static void expose(Exposed<EMI_BULLET>& values) { values.all<&EMI_BULLET::ACTIVE_TIME>(); }

private:
    void arm();
    void end();
    void setSpeeds(float scroll, float helicopter);

    bool over_ = false;
    NamedObject follower_{*this, "DEFAULT FOLOWER"};
    Delay life_{*this, [this] { end(); }};
};
