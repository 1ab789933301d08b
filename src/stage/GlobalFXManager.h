#pragma once
// Hides the mounts for guns and missiles and the pickups of its object, where it has all three.
#include "graph/holder.h"

class GlobalFXManager final : public LogicGraph {
public:
    GlobalFXManager();

    ObjectList bonus, M_SLOT, G_SLOT;  // what it found

    EXPOSE(bonus, M_SLOT, G_SLOT)

private:
    void hide();
};
