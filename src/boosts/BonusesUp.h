#pragma once
// A dropped coin jumps out of the wreck, up to the height at which the helicopter flies.
#include "graph/holder.h"
#include "graph/steps.h"

class BonusesUp final : public LogicGraph {
public:
    BonusesUp();

    Vec3 Spawn_pos;         // where the jump starts
    Vec3 need_Pos;          // where it ends
    float SPRAED_MULT = 1;  // how far coins scatter

    EXPOSE(Spawn_pos, need_Pos, SPRAED_MULT)

private:
    void jump();

    NamedObject camera_{*this, "GameCamera"};
    Interpolate<Vec3> flight_;
    Delay collectable_;
};
