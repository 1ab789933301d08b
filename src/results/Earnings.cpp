/*
 * Keeps the coins and the score of a flight up to date and on their labels. begin() notes the
 * starting values and the factors of the stage, then sends "E"; each count() orders the next "E"
 * 0.2 seconds ahead. end() counts a last time and closes the account.
 */
#include "results/Earnings.h"

#include <algorithm>

#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

constexpr int kStarWorth = 2;

void Earnings::begin() {
    results_.MONEY_ONLEVEL_START = results_.world().shared<CoinFile>().coins();
    results_.SCORES_ONLEVEL_START = results_.world().preferences().integer("SCORES");
    write(results_.z_SCORES_TOTAL, &Label::text, toText(results_.SCORES_ONLEVEL_START));
    stageFactor_ = ofThisStage(read(results_.profile, &PlayerDATA::DISTANCE_STAGE_COEF));
    distanceFactor_ = ofThisStage(read(results_.profile, &PlayerDATA::DISTANCE_CURENT_MULTIPLYERS));
    sendSignal(results_, "E");
}

float Earnings::ofThisStage(const std::vector<float>& factors) const {
    return entry(results_, factors, read(results_.profile, &PlayerDATA::STAGE_NUMBER));
}

int Earnings::worthOf(float distance) const {
    // A distance of 1000 with factors 0.5, 0.25 and 2 is worth 250 coins. Before begin() two of
    // the factors are 0, and so is the result.
    return toInt(distance * distanceFactor_ * results_.DISTANCE_COEF * stageFactor_);
}

void Earnings::count() {
    if (over_) return;
    pause_.begin(0.2f);
    if (auto* profile = graphOn<PlayerDATA>(results_.profile)) {
        // Around a boss the helicopter flies in circles: the furthest point counts.
        profile->DISTANCE_CURENT = std::max(profile->DISTANCE_CURENT, positionOf(frame_).z);
        results_.DISTANCE_LUT = worthOf(profile->DISTANCE_CURENT);
        results_.KILLED_LUT = wrapMultiply(profile->UNITS_KILLED, results_.UNITS_COEF);
        results_.STARS_LUT = wrapMultiply(profile->STARS_COLLECTED, kStarWorth);
        // Set anew from its parts each time, so counting often adds nothing twice. The worth of
        // kills and stars is only noted above, not added here.
        profile->EARNED_MONEY = saturatedSum(results_.DISTANCE_LUT, profile->EXTRA_EARNED_MONEY);
        score_ = wrapSubtract(profile->SCORES, results_.SCORES_ONLEVEL_START);
    }
    write(results_.z_MONEY_EARNED, &Label::text,
          toText(read(results_.profile, &PlayerDATA::EARNED_MONEY)));
    write(results_.z_SCORES_EARNED, &Label::text, toText(score_));
}

bool Earnings::end() {
    if (over_) return false;
    // Has to run before over_ is set, since count() does nothing afterwards. The "E" it still
    // orders then ends at that same check, and the chain stops.
    count();  // the last deed too, however short ago
    return over_ = true;
}
