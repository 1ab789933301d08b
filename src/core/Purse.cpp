#include "core/Purse.h"

#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "graph/library.h"

bool Purse::open() const { return graphOn<PlayerDATA>(profile_); }

bool Purse::affords(int price) {
    if (!open()) return false;
    write(profile_, &PlayerDATA::PlayerMoney, graph_.world().shared<CoinFile>().coins());
    return balance() >= price;
}

void Purse::pay(int price) {
    // What costs nothing leaves the store alone: a balance that could not be read shows as 0.
    if (!open() || price == 0) return;
    const int rest = wrapSubtract(balance(), price);
    write(profile_, &PlayerDATA::PlayerMoney, rest);
    graph_.world().shared<CoinFile>().save(rest);
}

void Purse::noteBalanceBefore() { write(profile_, &PlayerDATA::PLAYER_MONEY_BEFORE, balance()); }

int Purse::balance() const { return read(profile_, &PlayerDATA::PlayerMoney); }

int Purse::earned() const { return read(profile_, &PlayerDATA::EARNED_MONEY); }

std::string coinText(int coins) { return "@" + toText(coins); }
