#pragma once
// The parts of the results, in the order in which they move on within a frame: whatever follows the
// end of another stands behind it.
#include "results/AdvertisingBreak.h"
#include "results/DoubledCoins.h"
#include "results/Earnings.h"
#include "results/EndBanner.h"
#include "results/Leaving.h"
#include "results/MissionReview.h"
#include "results/OutcomePicture.h"
#include "results/Payout.h"
#include "results/ResultButtons.h"
#include "results/SharedFilm.h"
#include "results/StageBehind.h"
#include "results/WayOn.h"

struct ResultsParts {
    explicit ResultsParts(FINAL_STATISTIC& results) : results(results) {}

    FINAL_STATISTIC& results;
    Earnings earnings{results};
    StageBehind stage{results};
    EndBanner banner{results, [this] { results.showResults(); }};
    OutcomePicture picture{results};
    Payout payout{results, earnings, [this] { missions.begin(); }};
    MissionReview missions{results, [this] { results.openButtons(); }};
    AdvertisingBreak advertising{results, results.services, results.ADD_LOAD_TRIGGER,
                                 [this] { leaving.afterFilm(); }};
    WayOn wayOn{results};
    DoubledCoins doubled{results, wayOn};
    SharedFilm film{results, earnings};
    Leaving leaving{results, wayOn};
    ResultButtons buttons{results, wayOn, doubled, film, leaving};
};
