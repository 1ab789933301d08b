#pragma once
// The picture at the top of the results: the helicopter that was flown and, after a win, what it
// has beaten.
#include "results/FINAL_STATISTIC.h"

class OutcomePicture {
public:
    explicit OutcomePicture(FINAL_STATISTIC& results) : results_(results) {}

    void prepare(bool won);
    void show(bool won);

private:
    void choose(bool won);
    void placeHelicopter(bool flies);
    void celebrate();

    FINAL_STATISTIC& results_;
    ClipPlay lap_{results_};  // around what was beaten
};
