#include "store/IapManager.h"

#include <algorithm>
#include <limits>

#include "core/_PlayerDATA.h"
#include "engine/sound/source.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "menu/MainMenu.h"
#include "services/SKConst.h"

static const PlainComponent<IapManager> type{"IapManager"};

namespace {
struct Registered {
    const IapManager* window = nullptr;
};

int coinsOf(const ShopProduct::Payout& payout) {
    constexpr double kMost = std::numeric_limits<int>::max();
    return payout.quantity > 0 ? static_cast<int>(std::min(payout.quantity, kMost)) : 0;
}
}  // namespace

void IapManager::start() {
    if (!Coins) return;
    auto& registered = world().shared<Registered>();
    if (registered.window) return destroy(&object());
    registered.window = this;
    showCoins();
}

void IapManager::destroyed() {
    auto& registered = world().shared<Registered>();
    if (registered.window == this) registered.window = nullptr;
}

void IapManager::onPurchase(const ShopProduct& item) {
    world().log.info("Buy iap - " + item.name);
    for (const ShopProduct::Payout& payout : item.payouts) {
        const int coins = coinsOf(payout);
        world().log.runtime(Log::warning, "ProductCatalogPayout = " + toText(coins));
        if (payout.currency) world().shared<SKConst>().addToIAPCript(coins);
    }
}

void IapManager::onFailPurchase(const ShopProduct& item, const std::string& reason) {
    world().log.info("Fail buy iap " + item.name + " - " + reason);
}

void IapManager::update() {
    wantUpdates(false);
    showCoins();
    if (auto* sound = ownerOn<AudioSource>(BuySound)) sound->play();
}

void IapManager::showCoins() {
    const auto* profile = graphOn<PlayerDATA>(world().find("_PlayerDATA"));
    if (profile) write(Coins, &Label::text, toText(profile->PlayerMoney));
}

void IapManager::Close() {
    write(world().master(), &MainMenu::IAP_SHOP, false);
    destroy(&object());
}
