#pragma once
// A plain bullet that flies straight on; it ends by being switched off, with a spark where it hit.
#include "graph/holder.h"
#include "graph/steps.h"

class BulletScript final : public LogicGraph {
public:
    BulletScript();

    float Speed = 0;              // units per second
    float DestroyDelay = 0;       // seconds it flies
    bool DestroyDelayFX = false;  // a spark at the end of that time too
    bool ENABLE_SMOKE = false;
    bool DARK_SMOKE = false;

    EXPOSE(Speed, DestroyDelay, DestroyDelayFX, ENABLE_SMOKE, DARK_SMOKE)

private:
    void end(bool sparks);

    NamedObject spark_{*this, "impFX"}, lightSmoke_{*this, "smlS"}, darkSmoke_{*this, "SMOKE_DARK"};
    ObjectRef smoke_;
    Mover flight_{*this};
    Delay life_;
};
