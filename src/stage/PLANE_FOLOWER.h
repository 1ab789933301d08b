#pragma once
// Lets the stage keep its distance from something that moves by itself: once the carrier of the
// stage has come close, it no longer flies but is led.
#include "graph/holder.h"
#include "graph/steps.h"

class PLANE_FOLOWER final : public LogicGraph {
public:
    PLANE_FOLOWER();

    bool BLOCK_UPDATE = false;  // the carrier is led
    float CHECKED_OFFSET = 0;   // how far ahead of the point it shall be
    float OFFSET_Z = 0;         // how far it is
    float delta = 0.6f;         // how fast the one becomes the other, per second

    EXPOSE(BLOCK_UPDATE, CHECKED_OFFSET, OFFSET_Z, delta)

private:
    void keepDistance();
    void place(float offset);

    NamedObject follower_{*this, "DEFAULT FOLOWER"}, point_{*this, "FOLOW POS 1"};
    Ease<float> way_{*this, {.bound = [this](float offset) { place(offset); }}};
};
