/*
 * Shows how the stage ended, with a sound after a delay, and calls over_ when the clip is done.
 * fade() later makes the banner transparent within half a second and then destroys it, so it
 * serves only once.
 */
#include "results/EndBanner.h"

#include "engine/visuals/panels.h"
#include "graph/library.h"

void EndBanner::show(bool won) {
    won_ = won;
    switchObject(results_.STAGE_WIN, won, Depth::withDescendants);
    switchObject(results_.STAGE_LOSE, !won, Depth::withDescendants);
    switchOn(results_.STAGE_END);
    soundPause_.begin(results_.s_WL_delay);
    clip_.begin(results_.STAGE_END_CONT, "A");
    if (!clip_.running()) over_();  // there is no banner
}

void EndBanner::playSound() {
    sound_.begin(results_.own(), won_ ? results_.s_win : results_.s_lose);
}

void EndBanner::setAlpha(float alpha) {
    write(results_.STAGE_LOSE_PANEL, &PanelAlpha::alpha, alpha);
    write(results_.STAGE_WIN_PANEL, &PanelAlpha::alpha, alpha);
}

void EndBanner::remove() { destroy(results_.STAGE_END); }
