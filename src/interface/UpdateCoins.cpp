#include "interface/UpdateCoins.h"

#include <algorithm>

#include "core/CoinFile.h"
#include "core/Purse.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const PlainComponent<UpdateCoins> type{"UpdateCoins"}, inShops{"PlayerMoney"};

void UpdateCoins::enable() {
    place_ = world().shared<CoinFile>().newBalance.join([this](int) { follow(); });
    show(seen());  // already in the first picture
}

void UpdateCoins::disable() { world().shared<CoinFile>().newBalance.leave(place_); }

int UpdateCoins::seen() const {
    return std::max(saturatedSum(world().shared<CoinFile>().coins(), -toCome_), 0);
}

void UpdateCoins::follow() {
    if (countTime <= 0 || seen() <= shown_) return show(seen());
    from_ = shown_;
    since_ = world().clock.realTime();
    wantUpdates(true);
}

void UpdateCoins::update() {
    const double share = std::min((world().clock.realTime() - since_) / countTime, 1.0);
    show(from_ + static_cast<int>(share * (seen() - from_)));
    if (share >= 1) wantUpdates(false);
}

void UpdateCoins::show(int coins) {
    shown_ = coins;
    write(label, &Label::text, coinText(coins));
}

void CoinsToCome::begin(ObjectRef label, int coins) {
    end();
    label_ = label;
    leave(coins);
}

void CoinsToCome::leave(int coins) {
    auto* shown = ownerOn<UpdateCoins>(label_);
    if (!shown) return;
    shown->toCome_ += coins - std::exchange(coins_, coins);
    shown->show(shown->seen());
}

void CoinsToCome::end() {
    leave(0);
    label_ = nullptr;
}
