#include "stage/PLANE_FOLOWER.h"

#include "graph/library.h"

static const GraphType<PLANE_FOLOWER> type{"PLANE_FOLOWER"};

PLANE_FOLOWER::PLANE_FOLOWER() {
    onPerFrame([this] { keepDistance(); });
}

void PLANE_FOLOWER::keepDistance() {
    if (BLOCK_UPDATE) return way_.begin(OFFSET_Z, CHECKED_OFFSET, delta);
    OFFSET_Z = positionOf(follower_).z - positionOf(point_).z;
    if (OFFSET_Z < CHECKED_OFFSET) return;
    switchComponent(follower_, "DEFAULT_FOLOWER_Component", false);
    BLOCK_UPDATE = true;
}

void PLANE_FOLOWER::place(float offset) {
    OFFSET_Z = offset;
    setPosition(follower_, {0, 0, positionOf(point_).z + offset});
}
