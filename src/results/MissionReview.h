#pragma once
// The small missions on the results. The finished ones are ticked off while all that was earned can
// be read; then each tells how far it is.
#include "results/FINAL_STATISTIC.h"

class MissionReview {
public:
    MissionReview(FINAL_STATISTIC& results, Action over)
        : results_(results), over_(std::move(over)) {}

    void book();       // what the flight has done for them
    void hideTicks();  // until it is their turn
    void begin();
    void hasten();
    bool running() const { return slotPause_.running() || readingPause_.running(); }

private:
    ObjectList finished() const;
    void tick();
    void review();
    void reviewNext();

    FINAL_STATISTIC& results_;
    Action over_;
    NamedObject finish_{results_, "LevelFINISH"};
    ObjectList toTick_, slots_;  // still to come
    bool hastened_ = false;
    // In the order in which they move on within a frame.
    Delay slotPause_{results_, [this] { reviewNext(); }};
    Delay tickPause_{results_, [this] { tick(); }};
    Delay readingPause_{results_, [this] { review(); }};
};
