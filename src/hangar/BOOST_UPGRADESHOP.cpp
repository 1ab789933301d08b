#include "hangar/BOOST_UPGRADESHOP.h"

#include <algorithm>

#include "engine/visuals/widgets.h"
#include "interface/coin_store.h"
#include "interface/show.h"

static const GraphType<BOOST_UPGRADESHOP> type{"BOOST_UPGRADESHOP"};

BOOST_UPGRADESHOP::BOOST_UPGRADESHOP()
    : slots_(*this, [this](const ObjectRef& slot) { show(slot, slots_.index() <= PREF_STATE); }) {
    onStart([this] { showLevel(); });
    onSignal("U", [this] { showLevel(); });
    onSignal("UP", [this] { buy(); });
}

void BOOST_UPGRADESHOP::showLevel() {
    Preferences& kept = world().preferences();
    if (kept.has(NAME))
        PREF_STATE = std::min(kept.integer(NAME), kTopLevel);
    else
        kept.set(NAME, PREF_STATE);
    const bool locked = PREF_STATE < 0, complete = PREF_STATE == kTopLevel;
    show(LOCKED, locked);
    show(ACTIVE, !locked);
    show(COMPLETE, complete);
    show(PRICE, !locked && !complete);
    if (!locked && !complete) {
        CURENT_PRICE = entry(*this, UPGRADE_PRICES, PREF_STATE);
        write(PRICE, &Label::text, coinText(CURENT_PRICE));
    }
    showGain();
    slots_.begin(UPGRADE_SLOTS);
}

// What the next level adds.
void BOOST_UPGRADESHOP::showGain() {
    const auto next = static_cast<size_t>(PREF_STATE) + 1;
    const bool rises = PREF_STATE >= 0 && next < STRENGTH.size() && STRENGTH[next - 1] > 0;
    const int more = rises ? STRENGTH[next] * 100 / STRENGTH[next - 1] - 100 : 0;
    write(childNamed(own(), "MORE"), &Label::text, more > 0 ? "+" + toText(more) + "%" : "");
}

void BOOST_UPGRADESHOP::buy() {
    if (PREF_STATE < 0 || PREF_STATE >= kTopLevel) return;
    if (!purse_.buy(CURENT_PRICE)) {
        openCoinStore(*this);
        return;
    }
    world().preferences().set(NAME, PREF_STATE + 1);
    spawn(*this, "", "BOOST UPGRADE FX", own());
    sendSignal(*this, "U");
}
