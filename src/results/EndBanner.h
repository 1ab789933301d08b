#pragma once
// The banner that comes over the stage and tells how it ended, before the results.
#include "results/FINAL_STATISTIC.h"

class EndBanner {
public:
    EndBanner(FINAL_STATISTIC& results, Action over)
        : results_(results), over_(std::move(over)), clip_(results, [this] { over_(); }) {}

    void show(bool won);
    void fade() { fade_.begin(1, 0, 0.5f, {.smooth = true}); }

private:
    void playSound();
    void setAlpha(float alpha);
    void remove();

    FINAL_STATISTIC& results_;
    Action over_;
    bool won_ = false;
    ClipPlay clip_;
    SoundPlay sound_{results_};
    Interpolate<float> fade_{
        results_,
        {.bound = [this](float alpha) { setAlpha(alpha); }, .finished = [this] { remove(); }}};
    Delay soundPause_{results_, [this] { playSound(); }};
};
