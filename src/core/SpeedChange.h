#pragma once
// A change of the game's speed that takes time, or comes after a while. While the pause menu or the
// coin store holds the clock, it waits: they give back the speed they found.
#include "engine/clock.h"
#include "graph/steps.h"

constexpr float kPauseSpeed = 0.0001f, kStoreSpeed = 0.005f;  // time scales
inline bool standsStill(const Clock& clock) { return clock.scale() <= kStoreSpeed; }

class SpeedChange final : public Step {
public:
    explicit SpeedChange(LogicGraph& graph, Action arrived = {})
        : Step(graph, driven, "Speed Change"), arrived_(std::move(arrived)) {}

    // In game time. `arrived` comes right before the last speed is set.
    void begin(float from, float to, float seconds);  // gradually
    void after(float seconds, float to);              // at once, at the end

private:
    void advance() override;
    void start(float from, float to, float seconds, bool gradual);

    Action arrived_;
    float from_ = 1, to_ = 1, used_ = 0, total_ = 0;
    bool gradual_ = false;
};
