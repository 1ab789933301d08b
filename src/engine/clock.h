#pragma once
// Game time, which can run slower or stand still, and real time.
#include <cstdint>

class Clock {
public:
    float delta() const { return delta_; }          // of this frame, already scaled
    float realDelta() const { return realDelta_; }  // of this frame, as it passed
    double time() const { return time_; }
    double realTime() const { return realTime_; }
    int64_t frame() const { return frame_; }

    float scale() const { return scale_; }
    float physicsStep() const { return physicsStep_; }
    float longestFrame() const { return longestFrame_; }
    // The three always change together; they hold from the next frame's delta on.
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
    void advance(float realSeconds);

    float delta_ = 0, realDelta_ = 0, scale_ = 1, physicsStep_ = 0.02f, longestFrame_ = 0.3333333f;
    double time_ = 0, realTime_ = 0;
    int64_t frame_ = 0, fixedTicks_ = -1;
};
