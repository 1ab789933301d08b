#pragma once
// Game time, which can run slower or stand still, and real time.
#include <cstdint>
#include <vector>

class ClockHold;

class Clock {
public:
    float delta() const { return delta_; }          // of this frame, already scaled
    float realDelta() const { return realDelta_; }  // of this frame, as it passed
    double time() const { return time_; }
    double realTime() const { return realTime_; }
    int64_t frame() const { return frame_; }

    float scale() const { return held_ < scale_ ? held_ : scale_; }
    float physicsStep() const { return physicsStep_; }
    float longestFrame() const { return longestFrame_; }
    // The three always change together; they hold from the next frame's delta on, or once nobody
    // holds the clock any more.
    void set(float scale, float physicsStep = 0.02f, float longestFrame = 0.3333333f) {
        scale_ = scale > 0 ? scale : 0;
        physicsStep_ = physicsStep > 0.0001f ? physicsStep : 0.0001f;
        longestFrame_ = longestFrame > 0.001f ? longestFrame : 0.001f;
    }

    // Local wall-clock time in ticks of 100 ns since 0001-01-01; tests set it.
    int64_t ticks() const;
    void setTicks(int64_t ticks) { fixedTicks_ = ticks; }

private:
    friend class World;
    friend class ClockHold;
    void advance(float realSeconds);
    void measureHolds();

    float delta_ = 0, realDelta_ = 0, scale_ = 1, physicsStep_ = 0.02f, longestFrame_ = 0.3333333f;
    std::vector<const ClockHold*> holds_;
    float held_ = kFree;  // the slowest hold
    static constexpr float kFree = 1e30f;
    double time_ = 0, realTime_ = 0;
    int64_t frame_ = 0, fixedTicks_ = -1;
};

// A pause, or a shop over the game: for as long as it lasts nothing runs faster, whatever speed
// others set meanwhile; that one counts afterwards.
class ClockHold {
public:
    ClockHold() = default;
    ClockHold(const ClockHold&) = delete;
    ~ClockHold() { end(); }

    void begin(Clock& clock, float scale);
    void end();
    bool lasts() const { return clock_ != nullptr; }

private:
    friend class Clock;
    Clock* clock_ = nullptr;
    float scale_ = 0;
};
