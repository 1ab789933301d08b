#include "career/shopper.h"

#include <algorithm>
#include <cmath>

#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "hangar/AmmoButtonDATA.h"
#include "hangar/BOOST_UPGRADESHOP.h"
#include "hangar/HELIC_BUTTON.h"
#include "menu/MainMenu.h"

namespace {
struct Offer : Wish {
    float worth;     // strength for a coin, once all that belongs to it is paid
    int needed = 0;  // coins for what makes it better than what is there
};

// Damage a second, reloading included.
float strengthAt(const AmmoButtonDATA& weapon, int level) {
    const float damage = static_cast<float>(level ? weapon.DAMAGE_up[level - 1] : weapon.DAMAGE);
    const float interval = level ? weapon.SHOOT_INTERVAL_up[level - 1] : weapon.SHOOT_INTERVAL;
    if (weapon.RELOAD_TIME == 0) return damage / interval;
    const auto shots = static_cast<float>(weapon.BULLETS_COUNT);
    return damage * shots / (weapon.RELOAD_TIME + interval * (shots - 1));
}

class Hangar {
public:
    explicit Hangar(World& world) {
        const ObjectList& lots = graphOn<MainMenu>(world.master())->AllShopLots;
        for (const ObjectRef& lot : lots) {
            const auto& weapon = *graphOn<AmmoButtonDATA>(lot);
            if (weapon.EQUIPED) strengthOf(weapon) = strengthAt(weapon, weapon.Upgrade_level);
        }
        for (const ObjectRef& lot : lots) add(*graphOn<AmmoButtonDATA>(lot));
        addHelicopters(childrenOf(world.find("HelicsBar")));
        for (const ObjectRef& row : childrenOf(world.find("BoostsUpgrade"))) addBoost(row);
    }
    std::vector<Offer> offers;

private:
    float& strengthOf(const AmmoButtonDATA& weapon) {  // of what is mounted there
        return nameOf(weapon.own()).starts_with('G') ? gun_ : missiles_;
    }

    void add(const AmmoButtonDATA& weapon) {
        const std::string name = nameOf(weapon.own());
        const float now = strengthOf(weapon), all = gun_ + missiles_;
        const auto worth = [&](int level, int price) {
            return (strengthAt(weapon, level) - now) / all / static_cast<float>(price);
        };
        if (weapon.EQUIPED && !weapon.complete())
            return offers.push_back({{Wish::weapons, weapon.own(), "UPGRADE", name + '+'},
                                     worth(weapon.Upgrade_level + 1, weapon.UPGRADE_Price),
                                     weapon.UPGRADE_Price});
        if (weapon.bought() || !weapon.rankReached()) return;
        int price = weapon.Price, needed = price;
        for (int level = 1; level <= 3; level++) {
            price += toInt(static_cast<float>(weapon.Price * level) * weapon.UPGRADE_PriceCoef);
            if (strengthAt(weapon, level - 1) < now) needed = price;
        }
        offers.push_back({{Wish::weapons, weapon.own(), "BUY", name}, worth(3, price), needed});
    }

    // More health is worth as much as the strength that would save it.
    void addHelicopters(const ObjectList& items) {
        int health = 1;
        for (const ObjectRef& item : items)
            if (read(item, &HELIC_BUTTON::EQUIPED))
                health = read(item, &HELIC_BUTTON::CURENT_HEALTH);
        for (const ObjectRef& item : items) {
            const auto& helicopter = *graphOn<HELIC_BUTTON>(item);
            if (helicopter.BOUGHT || helicopter.IAP_Helic || !helicopter.rankReached()) continue;
            const float more =
                static_cast<float>(helicopter.CURENT_HEALTH) / static_cast<float>(health);
            offers.push_back({{Wish::helicopters, item, "BUY_HELIC", nameOf(helicopter.HELIC_OBJ)},
                              (std::pow(more, 1.6f) - 1) / static_cast<float>(helicopter.PRICE),
                              helicopter.PRICE});
        }
    }

    // Dear for what it does.
    void addBoost(ObjectRef row) {
        const auto* boost = graphOn<BOOST_UPGRADESHOP>(row);
        if (!boost || boost->PREF_STATE < 0 || boost->PREF_STATE >= boost->kTopLevel) return;
        offers.push_back(
            {{Wish::boosts, row, "BUY_UPGRADE", boost->NAME + '+'}, 0, boost->CURENT_PRICE});
    }

    float gun_ = 0, missiles_ = 0;
};
}  // namespace

std::optional<Wish> nextWish(World& world, Taste taste, int income) {
    std::vector<Offer> offers = Hangar(world).offers;
    const int coins = read(world.find("_PlayerDATA"), &PlayerDATA::PlayerMoney);
    const bool foolish = taste == Taste::foolish;
    // A sensible player saves for what can be had within three flights.
    const int reach = foolish ? coins : saturatedSum(coins, income * 3);
    std::erase_if(offers, [&](const Offer& offer) {
        return offer.needed > reach || (!foolish && offer.worth <= 0);
    });
    const auto best = std::ranges::max_element(offers, {}, [&](const Offer& offer) {
        return foolish ? static_cast<float>(offer.needed) : offer.worth;
    });
    if (best == offers.end() || best->needed > coins) return std::nullopt;
    return *best;
}
