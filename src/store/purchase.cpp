// What is touched in the coin store, and how a pack is bought.
#include <algorithm>

#include "engine/input.h"
#include "services/SKEventListener.h"
#include "store/IAP_SHOP.h"

void IAP_SHOP::feelTouch() {
    if (const ObjectRef button = tap_.pressed()) press(button);
    if (!CHECK_BOOL && input().wasReleased(key::escape)) sendSignal(*this, "CLOSE");
}

void IAP_SHOP::press(ObjectRef button) {
    const auto pack = std::find(BUTTONS.begin(), BUTTONS.end(), button);
    if (nameOf(button) == nameOf(CLOSE_BUTTON))
        sendSignal(*this, "CLOSE");
    else if (packsShown_ && pack != BUTTONS.end())
        buy(static_cast<int>(pack - BUTTONS.begin()));
}

void IAP_SHOP::buy(int pack) {
    if (pack >= static_cast<int>(products_.size())) return;
    CHECK_BOOL = paying_ = true;
    pressed_ = BUTTONS[pack];
    IAP_APPLE_NAMES = products_[pack];
    purse_.noteBalanceBefore();
    patience_.begin(world().clock);
    if (auto* shop = ownerOn<SKEventListener_Component>(shop_))
        shop->buyProduct(IAP_APPLE_NAMES, 1);
    sendSignal(*this, "SHOW_Loading");
    awaitPurchase();
    sendSignal(*this, "CA");
}

void IAP_SHOP::showWaiting() {
    switchOn(loading_PANEL, Depth::withDescendants);
    waitingFade_.begin(loading_PANEL, "loadBarFade", atRealSpeed(0.35f));
    payingRing_.begin(childNamed(loading_PANEL, "load"), "load", atRealSpeed(0.3f, true));
}

// A shop that stays silent locks nobody in; what it answers later still counts.
void IAP_SHOP::awaitPurchase() {
    const int answer = shared<SKEventListener>().buy_param;
    if (answer > 0) return deliver();
    if (answer == 0) purchaseCheck_.begin(inGame(kCheck));
    if (!paying_ || (answer == 0 && patience_.lasts())) return;
    CHECK_BOOL = false;
    endPurchase();
}

void IAP_SHOP::deliver() {
    if (paying_) endPurchase();
    bought_.begin(own(), Sound_Buy_ok);
    delivered_.begin(inGame(kFade));
    coinsFly_.begin(coins_, "COINS FLY", atRealSpeed(1));
}

void IAP_SHOP::showBought() {
    sendSignal(*this, "SIP");
    CHECK_BOOL = closing_;
}

void IAP_SHOP::endPurchase() {
    paying_ = false;
    waitingFade_.begin(loading_PANEL, "loadBarFade", atRealSpeed(-0.35f));
}

// The next purchase may have begun while the last one was still fading away.
void IAP_SHOP::hideWaiting() {
    if (!paying_) switchOff(loading_PANEL, Depth::withDescendants);
}
