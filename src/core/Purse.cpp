#include "core/Purse.h"

#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "engine/sound/source.h"
#include "graph/library.h"

bool Purse::buy(int price) {
    if (!affords(price)) return false;
    // What costs nothing leaves the coin file alone: a balance that could not be read counts as 0.
    if (price <= 0) return true;
    keep(balance() - price);
    if (const ObjectRef master = graph_.master())
        graph_.world().shared<Sounds>().play(*master, "pay");
    return true;
}

void Purse::earn(int coins) {
    if (open()) keep(saturatedSum(balance(), coins));
}

void Purse::fill(int coins) {
    if (open() && balance() <= 0) keep(coins);
}

void Purse::keep(int coins) { graph_.world().shared<CoinFile>().save(coins); }

bool Purse::open() const { return graphOn<PlayerDATA>(profile_); }

bool Purse::affords(int price) const { return open() && balance() >= price; }

int Purse::balance() const { return graph_.world().shared<CoinFile>().coins(); }

void Purse::noteBalanceBefore() { write(profile_, &PlayerDATA::PLAYER_MONEY_BEFORE, balance()); }

int Purse::earned() const { return read(profile_, &PlayerDATA::EARNED_MONEY); }

std::string coinText(int coins) { return "@" + toText(coins); }
