#pragma once
// A clock that counts down, late in any stage or early where time decides. At 0 the stage is lost.
#include "core/LastWord.h"
#include "core/StageOutcome.h"
#include "graph/library.h"

class COUNTDOWN_TIMER final : public LogicGraph {
public:
    COUNTDOWN_TIMER();

    ObjectRef S;    // seconds
    ObjectRef M;    // minutes
    ObjectRef SEP;  // blinks between them
    ObjectRef WARNING_FX;
    int WARNING_START_TIME = 140;  // seconds that are left when it begins
    float START_COUNT_DELAY = 8;   // seconds
    int TIMER_TOTAL___SEC = 180;   // that are left
    ObjectRef END_STAGE_MASENGER;  // is told the end instead of the results
    std::string END_STAGE_MASEGE;

    EXPOSE(S, M, SEP, WARNING_FX, WARNING_START_TIME, START_COUNT_DELAY, TIMER_TOTAL___SEC,
           END_STAGE_MASENGER, END_STAGE_MASEGE)

private:
    void begin();
    void tick();
    void warn();
    void showTime();
    void timeIsUp();
    void stop();
    void fade(float alpha);

    NamedObject profile_{*this, "_PlayerDATA"};
    StageOutcome outcome_{*this};
    LastWord results_{*this, "FS", "FINAL_STATISTIC_Component"};
    bool stopped_ = false, warned_ = false;
    Delay second_{*this, [this] { sendSignal(*this, "C"); }};
    Interpolate<Colour> blink_;
    Delay startDelay_{*this, [this] { begin(); }};
    Interpolate<float> fadeIn_{*this, {.bound = [this](float alpha) { fade(alpha); }}};
    Interpolate<float> fadeOut_{*this, {.bound = [this](float alpha) { fade(alpha); }}};
};
