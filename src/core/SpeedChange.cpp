#include "core/SpeedChange.h"

#include <algorithm>

#include "engine/world.h"

void SpeedChange::begin(float from, float to, float seconds) { start(from, to, seconds, true); }

void SpeedChange::after(float seconds, float to) { start(to, to, seconds, false); }

void SpeedChange::start(float from, float to, float seconds, bool gradual) {
    from_ = from;
    to_ = to;
    used_ = 0;
    total_ = seconds;
    gradual_ = gradual;
    run();
}

void SpeedChange::advance() {
    Clock& clock = graph().world().clock;
    if (standsStill(clock)) return;
    if (used_ >= total_) {
        rest();
        if (arrived_) arrived_();
        return clock.set(to_);
    }
    const float t = used_ / total_;
    used_ = std::min(used_ + dt(), total_);
    if (gradual_) clock.set(from_ + (to_ - from_) * t * t * (3 - 2 * t));
}
