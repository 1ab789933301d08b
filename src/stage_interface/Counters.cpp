#include "stage_interface/Counters.h"

#include <algorithm>

#include "core/_PlayerDATA.h"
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
    countCoins();
    pause_.begin(0.1f);
}

// Rewards come all at once, the coins that show them one by one: the number runs after them, even
// for the largest reward only as long as its coins rain.
void Counters::countCoins() {
    const int missing = read(profile_, &PlayerDATA::EARNED_MONEY) - coinsShown_;
    const bool heap = missing > 30 + coinsShown_ / 4;  // the way alone brings less at a time
    if (heap) heapStep_ = std::max(heapStep_, missing / 20);
    if (heapStep_ > 0) swelling_.begin(coins_, 1.12f, 0.04f, 0.05f);
    const int step = heapStep_ > 0 ? std::min(missing, heapStep_) : (missing + 2) / 3;
    if (step == missing) heapStep_ = 0;
    coinsShown_ += missing > 0 ? step : missing;
    write(coins_, &Label::text, "@+" + toText(coinsShown_));
}
