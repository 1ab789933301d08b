#include "stage_interface/Counters.h"

#include <algorithm>

#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const GraphType<Counters> type{"Counters"};

namespace {
int secondsOf(const World& world) { return toInt(static_cast<float>(world.clock.time())); }
}  // namespace

Counters::Counters() {
    onStart(
        [this] {
            startedAt_ = secondsOf(world());
            count();
        },
        On::master);
}

void Counters::count() {
    farthest_ = std::max(farthest_, positionOf(frame_).z);
    write(distance_, &Label::text, toText(toInt(farthest_)));
    write(timer_, &Label::text, toText(secondsOf(world()) - startedAt_));
    pause_.begin(0.1f);
}
