#include "engine/clock.h"

#include <algorithm>
#include <chrono>
#include <ctime>

void Clock::advance(float realSeconds) {
    realDelta_ = realSeconds;
    realTime_ += realSeconds;
    delta_ = std::min(realSeconds, longestFrame_) * scale();
    time_ += delta_;
    frame_++;
}

void Clock::measureHolds() {
    held_ = kFree;
    for (const ClockHold* hold : holds_) held_ = std::min(held_, hold->scale_);
}

void ClockHold::begin(Clock& clock, float scale) {
    end();
    clock_ = &clock;
    scale_ = scale;
    clock.holds_.push_back(this);
    clock.measureHolds();
}

void ClockHold::end() {
    if (!clock_) return;
    std::erase(clock_->holds_, this);
    clock_->measureHolds();
    clock_ = nullptr;
}

int64_t Clock::ticks() const {
    if (fixedTicks_ >= 0) return fixedTicks_;
    constexpr int64_t kTicksTo1970 = 621355968000000000;
    const auto now = std::chrono::system_clock::now();
    const std::time_t seconds = std::chrono::system_clock::to_time_t(now);
    std::tm local{};
    localtime_r(&seconds, &local);
    using Tick = std::chrono::duration<int64_t, std::ratio<1, 10000000>>;
    return kTicksTo1970 + std::chrono::duration_cast<Tick>(now.time_since_epoch()).count() +
           local.tm_gmtoff * 10000000;
}
