#include "core/ShownCoins.h"

#include <algorithm>

#include "core/CoinFile.h"
#include "engine/world.h"

ShownCoins::ShownCoins(World& world) : world_(world) {
    world.shared<CoinFile>().newBalance.join([this](int) { changed.raise(); });
}

int ShownCoins::now() const {
    const int balance = world_.shared<CoinFile>().coins();
    return std::max(saturatedSum(balance, -toCome_), std::min(balance, 0));
}

void CoinsToCome::begin(World& world, int coins) {
    end();
    shown_ = &world.shared<ShownCoins>();
    leave(coins);
}

void CoinsToCome::leave(int coins) {
    if (!shown_) return;
    shown_->toCome_ += coins - coins_;
    coins_ = coins;
    ShownCoins& shown = *shown_;
    if (coins == 0) shown_ = nullptr;
    shown.changed.raise();
}
