#include "stage_interface/COUNTDOWN_TIMER.h"

#include "core/_PlayerDATA.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "stage/_Scrolling.h"

static const GraphType<COUNTDOWN_TIMER> type{"COUNTDOWN_TIMER"};

COUNTDOWN_TIMER::COUNTDOWN_TIMER()
    : blink_(*this, {.bound = [this](Colour colour) { write(SEP, &Sprite::colour, colour); }}) {
    onStart([this] { startDelay_.begin(START_COUNT_DELAY); });
    onSignal("STOP", [this] { stop(); });
    onSignal("C", [this] { tick(); });
}

void COUNTDOWN_TIMER::fade(float alpha) { write(own(), &PanelAlpha::alpha, alpha); }

void COUNTDOWN_TIMER::begin() {
    if (outcome_.settled()) return;
    fadeIn_.begin(0, 1, 1, {.smooth = true});
    sendSignal(*this, "C");
}

void COUNTDOWN_TIMER::tick() {
    if (stopped_ || outcome_.settled()) return;
    warn();
    if (TIMER_TOTAL___SEC == 0) return timeIsUp();
    if (TIMER_TOTAL___SEC < 0) return;
    TIMER_TOTAL___SEC--;
    showTime();
    second_.begin(1);
    blink_.begin({1, 1, 1, 1}, {1, 1, 1, 0}, 0.6f, {.smooth = true});
}

void COUNTDOWN_TIMER::warn() {
    if (warned_ || TIMER_TOTAL___SEC > WARNING_START_TIME) return;
    warned_ = true;
    switchOn(WARNING_FX, Depth::withDescendants);
}

void COUNTDOWN_TIMER::showTime() {
    const std::string seconds = toText(TIMER_TOTAL___SEC % 60);
    write(M, &Label::text, toText(TIMER_TOTAL___SEC / 60));
    write(S, &Label::text, seconds.size() == 2 ? seconds : "0" + seconds);
}

// The helicopter stays where the time ran out, and the stage is lost.
void COUNTDOWN_TIMER::timeIsUp() {
    outcome_.lose();
    nameLoss(*this, "TIME IS UP");
    const ObjectRef stopper = world().create("STOPER");
    setPosition(stopper, positionOf(read(master(), &Scrolling::FOLOWER_TARGET)));
    write(master(), &Scrolling::FOLOWER_TARGET, stopper);
    sendSignal(*this, "STOP");
    write(profile_, &PlayerDATA::STAGE_COMPLETE, false);
    if (END_STAGE_MASENGER)
        sendSignal(*this, END_STAGE_MASEGE, END_STAGE_MASENGER);
    else
        results_.tell(read(profile_, &PlayerDATA::Z_MissionStatistic));
}

void COUNTDOWN_TIMER::stop() {
    fadeOut_.begin(1, 0, 1, {.smooth = true});
    stopped_ = true;
}
