/*
 * Shows a film and pays the flight's coins once more if it was seen to its end. awaitEnd() polls
 * until the cover is gone, then pay() books the coins and lets the labels count up to them. Paid
 * or not, takesTaps is set again at the end.
 */
#include "results/DoubledCoins.h"

#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "services/advertising.h"

void DoubledCoins::offer() {
    switchObject(results_.z_x2Money, results_.IS_DARODU_SHOW, Depth::withDescendants);
}

void DoubledCoins::showFilm() {
    if (auto* film = ownerOn<VungleButton>(results_.z_x2Money)) {
        film->init_param = 0;  // of an earlier one
        film->showAd();
    }
    filmPause_.begin(0.3f);
}

void DoubledCoins::awaitEnd() {
    const ObjectRef cover = read(results_.z_x2Money, &VungleButton::v_fon_name);
    if (cover && cover->activeSelf()) return filmPause_.begin(0.1f);
    // Only a 1 written since showFilm() cleared the value pays.
    if (read(results_.z_x2Money, &VungleButton::init_param) == 1) return pay();
    results_.takesTaps = true;  // nobody has seen it to its end
}

void DoubledCoins::pay() {
    const int earned = purse_.earned();
    toCome_.begin(results_.z_MONEY_TOTAL, earned);
    // Booked in one piece before the count begins; the count only moves the labels.
    purse_.earn(earned);
    count_.begin(0, earned, 1, {.smooth = true});
}

void DoubledCoins::show(int counted) {
    const int earned = purse_.earned();
    // With 50 earned and 20 counted the label reads 70, and 30 are still to come.
    write(results_.z_MONEY_EARNED, &Label::text, toText(wrapAdd(earned, counted)));
    toCome_.leave(earned - counted);
}

void DoubledCoins::end() {
    switchOff(results_.z_x2Money, Depth::withDescendants);
    wayOn_.show();  // more can be bought
    results_.takesTaps = true;
}
