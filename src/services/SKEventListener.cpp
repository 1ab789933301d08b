#include "services/SKEventListener.h"

#include <algorithm>

#include "engine/event.h"
#include "engine/texts.h"
#include "engine/world.h"
#include "services/SKConst.h"
#include "services/SaleOffers.h"

static const PlainComponent<SKEventListener_Component> type{"SKEventListener"};

void SKEventListener::initParams() {
    init_param = 0;
    if (!shop) {
        init_param = -1;
        return;
    }
    std::vector<std::string> products = SKConst::getIAPMas();
    for (const auto& sale : SKConst::HELICOPTER_SALES) products.push_back(sale.product);
    shop->askPrices(products);
}

// What has no price can't be offered, nor what this version doesn't know: nobody could deliver it.
void SKEventListener::sells(const std::vector<Offer>& offers) {
    list_iap_apple_names.clear();
    list_iap_apple_cost.clear();
    list_iap_coins.clear();
    list_lang_names.clear();
    list_lang_desc.clear();
    list_hb_apple_names.clear();
    list_hb_apple_cost.clear();
    const auto& packs = world_.shared<SKConst>();
    for (const auto& [product, price] : offers) {
        if (trimmed(price).empty()) continue;
        if (std::ranges::count(SKConst::HELICOPTER_SALES, product,
                               &SKConst::HelicopterSale::product)) {
            list_hb_apple_names.push_back(product);
            list_hb_apple_cost.push_back(price);
            continue;
        }
        const int coins = packs.getCoins(product);
        const bool known = coins > 0 && std::ranges::count(list_iap_apple_names, product) == 0;
        if (!known || list_iap_apple_names.size() == kMostPacks) continue;
        list_iap_apple_names.push_back(product);
        list_iap_apple_cost.push_back(price);
        list_iap_coins.push_back(coins);
        list_lang_names.push_back(packs.getLangNames(product));
        list_lang_desc.push_back(packs.getLangDesc(product));
    }
    init_param = list_iap_apple_names.empty() ? -1 : 1;
    init_hb_param = 1;
}

void SKEventListener::buyProduct(const std::string& product, int count) {
    buy_param = 0;
    asked_ = product;
    if (shop)
        shop->buy(product, count);
    else
        refused(product);
}

void SKEventListener::buyHelicSale() { buyProduct(world_.shared<SaleOffers>().product(), 1); }

// Shops number their transactions as they like. The file of the coins can't hold every sign in a
// key.
static std::string noteOf(const std::string& transaction) {
    std::string note = "PAID ";
    for (const char c : transaction) {
        const bool plain = c > ' ' && c < 127 && c != '=' && c != '%';
        note +=
            plain ? std::string(1, c) : "%" + std::to_string(static_cast<unsigned char>(c)) + "%";
    }
    return note;
}

// The shop may tell a purchase twice, or again at the next start: what was delivered is noted where
// the coins are, and both get to the disk together. Only then the shop may forget it.
void SKEventListener::paid(const std::string& transaction, const std::string& product) {
    auto& coins = world_.shared<SKConst>();
    const std::string note = noteOf(transaction);
    const auto close = [this, transaction] {
        if (shop) shop->close(transaction);
    };
    if (transaction.empty()) {
        world_.log.runtime(Log::error, "\"" + product +
                                           "\" was paid for without a number, by which it could be "
                                           "told from other purchases. The shop keeps it.");
        return answer(product, -1);
    }
    if (coins.loadSomeICript(note) > 0) return world_.files.whenKept(close);
    const int amount = coins.coinsPaidFor(product);
    if (!world_.shared<SaleOffers>().handOver(product) && amount == 0) {
        world_.log.runtime(Log::error, "\"" + product +
                                           "\" was paid for, and this version doesn't know it. "
                                           "The shop keeps it for one that does.");
        return answer(product, -1);
    }
    coins.saveSomeICript(note, 1);
    if (amount > 0) delivered = {product, coins.loadMoneyCript()};
    coins.addToIAPCript(amount, close);
    tellDelivery();
    answer(product, 1);
}

void SKEventListener::refused(const std::string& product) { answer(product, -1); }

void SKEventListener::answer(const std::string& product, int result) {
    if (product != asked_) return;  // of an earlier purchase
    asked_.clear();
    buy_param = result;
}

void SKEventListener::tellDelivery() {
    const auto tell = [](const ObjectRef& object, const char* signal) {
        EventSource* signals = object ? object->events(EventFamily::signal) : nullptr;
        if (signals) signals->raise({.family = EventFamily::signal, .text = signal});
    };
    const ObjectRef hub = world_.find("_GlobalDATA");
    tell(hub, "setDUreIAP");
    tell(hub, "SCROOGE");
    tell(world_.find("Chalanges"), "UPDATE");
    const ObjectRef hangar = world_.find("HelicsBar");
    for (ObjectRef item = hangar ? hangar->firstChild() : nullptr; item; item = item->next())
        tell(item, "CHECKRANK");
}
