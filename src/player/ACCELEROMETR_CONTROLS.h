#pragma once
// Tilting the phone sways the far scenery.
#include "graph/steps.h"

class ACCELEROMETR_CONTROLS final : public LogicGraph {
public:
    ACCELEROMETR_CONTROLS();

private:
    void feel(Vec3 reading);
    void sway();
    void turn();

    NamedObject anchor_{*this, "ACCELEROMETR ANCHOR"};
    bool restKnown_ = false, tilted_ = false;
    Vec3 rest_, reading_;
    Ease<float> roll_{*this, {.changed = [this](float) { turn(); }}};
    Ease<float> pitch_{*this, {.changed = [this](float) { turn(); }}};
};
