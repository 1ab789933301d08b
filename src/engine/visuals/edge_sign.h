#pragma once
// Shows what hangs below it small at the edge of the picture, on the side where its parent is in
// the scene: what comes from there is announced and nothing is covered.
#include "engine/component.h"
#include "engine/variables.h"

class EdgeSign final : public Component {
public:
    float size = 26;      // of what hangs below it, in units
    float share = 0.11f;  // of the picture's shorter side that it takes
    bool onSpot = false;  // stays in the picture where its parent is

    EXPOSE(size, share, onSpot)

protected:
    void enable() override { wantLateUpdates(true); }
    void lateUpdate() override;
};
