#include "stage/PLANE_FOLOWER.h"

#include "graph/library.h"

static const GraphType<PLANE_FOLOWER> type{"PLANE_FOLOWER"};

PLANE_FOLOWER::PLANE_FOLOWER() {
    onPerFrame([this] { BLOCK_UPDATE ? way_.begin(OFFSET_Z, CHECKED_OFFSET, delta) : watch(); });
}

void PLANE_FOLOWER::watch() {
    OFFSET_Z = positionOf(follower_).z - positionOf(point_).z;
    if (OFFSET_Z < CHECKED_OFFSET) return;
    switchComponent(follower_, "DEFAULT_FOLOWER_Component", false);
    BLOCK_UPDATE = true;
}

void PLANE_FOLOWER::place(float offset) {
    OFFSET_Z = offset;
    setPosition(follower_, {0, 0, positionOf(point_).z + offset});
}
