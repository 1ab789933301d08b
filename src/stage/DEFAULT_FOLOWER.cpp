#include "stage/DEFAULT_FOLOWER.h"

#include "graph/library.h"

static const GraphType<DEFAULT_FOLOWER> type{"DEFAULT_FOLOWER"};

DEFAULT_FOLOWER::DEFAULT_FOLOWER()
    : start_(*this, {.bound = [this](float speed) { ScrollSpeed = speed; }}) {
    onStart([this] { start_.begin(0, ScrollSpeed, DelayTime, {.smooth = true}); });
    onPerFrame([this] { moveOn(); });
}

void DEFAULT_FOLOWER::moveOn() {
    flight_.moveForward(own(), speed_.value());
    speed_.begin(speed_.value(), ScrollSpeed, 3);
}
