#pragma once
// The player's amphibious carrier in stage 15. When the mission fails, it blows up piece by piece.
#include "graph/library.h"

class BOSS_STAGE15_AMTRAC final : public LogicGraph {
public:
    BOSS_STAGE15_AMTRAC();

    float speed = 45;            // units per second
    ObjectList TARGETS;          // its pieces, in the order in which they go
    float DESTROY_DELAY = 0.2f;  // seconds from one to the next

    EXPOSE(speed, TARGETS, DESTROY_DELAY)

private:
    void blowUpNext();

    StepThrough<ObjectRef> pieces_;
    ObjectRef piece_;
    Mover drive_{*this};
    Spawner explosion_{*this, [this](ObjectRef) {
                           switchOff(piece_, Depth::withDescendants);
                           next_.begin(DESTROY_DELAY);
                       }};
    Delay next_{*this, [this] { blowUpNext(); }};
    Delay gone_{*this, [this] { destroy(own()); }};
};
