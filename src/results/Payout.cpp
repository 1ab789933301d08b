#include "results/Payout.h"

#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "services/SKConst.h"

void Payout::book() {
    results_.MONEY_ONSTATISTIC_START = purse_.balance();
    const auto* profile = graphOn<PlayerDATA>(results_.profile);
    if (!profile) return;  // nothing is known that could be stored
    results_.world().preferences().set("SCORES", profile->SCORES);
    toCome_.begin(results_.z_MONEY_TOTAL, profile->EARNED_MONEY);
    purse_.earn(profile->EARNED_MONEY);
    results_.world().shared<SKConst>().setScoresFromEndStage(earnings_.score());
}

void Payout::show() {
    write(results_.z_SCORES_EARNED, &Label::text, "");
    showOrigins();
    pause_.begin(0.5f);
}

void Payout::showOrigins() {
    const int forTheWay = results_.DISTANCE_LUT;
    const int forTheRest = wrapSubtract(purse_.earned(), forTheWay);
    const auto tell = [&](const char* origin, int coins) {
        const ObjectRef line = childNamed(results_.own(), origin, Depth::withDescendants);
        write(childNamed(line, "VALUE"), &Label::text, toText(coins));
        if (forTheRest == 0) switchOff(line);  // all came for the way: there is nothing to part
    };
    tell("FOR THE WAY", forTheWay);
    tell("FOR THE REST", forTheRest);
}

// What the player has seen in flight stands there already: the coins only go over to the others.
void Payout::count() {
    constexpr float kSeconds = 1;
    const int earned = purse_.earned();
    sound_.begin(results_.own(), "count");
    if (earned > 0) spawnAt(results_, "RESULTS", "COINS FLY", positionOf(results_.z_MONEY_TOTAL));
    score_.begin(0, earnings_.score(), kSeconds, {.smooth = true});
    coins_.begin(earned, 0, kSeconds, {.smooth = true});
}

void Payout::showScore(int counted) {
    write(results_.z_SCORES_EARNED, &Label::text, toText(counted));
    write(results_.z_SCORES_TOTAL, &Label::text,
          toText(wrapAdd(results_.SCORES_ONLEVEL_START, counted)));
}

void Payout::end() {
    flashTotal();
    counted_();
}

void Payout::playEnd() { sound_.begin(results_.own(), results_.s_finishCount); }

void Payout::flashTotal() {
    spawnAt(results_, "RESULTS", "COINS ARRIVE", positionOf(results_.z_MONEY_TOTAL));
}

void Payout::finish() {
    pause_.stop();
    score_.stop();
    coins_.stop();
    showScore(earnings_.score());
    toCome_.leave(0);
    flashTotal();
    sound_.stop();
    playEnd();
}
