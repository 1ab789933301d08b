// What the coin store sells: products, coins, badges, names.
#include <algorithm>

#include "engine/world.h"
#include "language/LangManager.h"
#include "services/DUreManagerStat.h"
#include "services/SKConst.h"
#include "services/SKEventListener.h"

namespace {

struct CoinPack {
    const char *setting, *product;
    int coins;
    const char* number;  // in the keys of its name and description
};

constexpr CoinPack kCoinPacks[] = {
    {"IAP_COINS_PACK1", SKConst::COINS_2000, 2000, "1"},
    {"IAP_COINS_PACK2", SKConst::COINS_5000, 5000, "2"},
    {"IAP_COINS_PACK3", SKConst::COINS_25000, 25000, "3"},
    {"IAP_COINS_PACK4", SKConst::COINS_100000, 100000, "4"},
    {"IAP_COINS_PACK5", SKConst::COINS_500000, 500000, "5"},
    {"IAP_COINS_PACK29", SKConst::COINS_NEW_UP, 1000000, "29"},
    {"IAP_COINS_PACK24", SKConst::COINS_NEW_GOREC, 500000, "24"},
    {"IAP_COINS_PACK25", SKConst::COINS_NEW_CZAR_GORU, 1000000, "25"},
    {"IAP_COINS_PACK_NEW_1", SKConst::COINS_NEW_10000, 25000, "1"},
    {"IAP_COINS_PACK_NEW_2", SKConst::COINS_NEW_50000, 50000, "2"},
    {"IAP_COINS_PACK_NEW_3", SKConst::COINS_NEW_150000, 180000, "3"},
    {"IAP_COINS_PACK_NEW_4", SKConst::COINS_NEW_500000, 500000, "4"},
    {"IAP_COINS_PACK_NEW_5", SKConst::COINS_NEW_1500000, 1500000, "5"},
};

constexpr std::pair<const char*, const char*> kSaleBadges[] = {
    {"IAP1_BADGE", SKConst::COINS_2000},   {"IAP2_BADGE", SKConst::COINS_5000},
    {"IAP3_BADGE", SKConst::COINS_25000},  {"IAP4_BADGE", SKConst::COINS_100000},
    {"IAP5_BADGE", SKConst::COINS_500000},
};

const CoinPack* packOf(std::string_view product) {
    const auto* pack = std::ranges::find(kCoinPacks, product, &CoinPack::product);
    return pack == std::end(kCoinPacks) ? nullptr : pack;
}

}  // namespace

void SKConst::initDicStat() {
    getDicStatFromServer();
    dict_config_iap_vals = {};
    dict_config_iap_vals_sales = {};
    for (const CoinPack& pack : kCoinPacks)
        dict_config_iap_vals.set(pack.product, global_dic.get(pack.setting, pack.coins));
    for (const auto& [setting, product] : kSaleBadges)
        dict_config_iap_vals_sales.set(product, global_dic.get(setting));
}

// A shop may tell what was paid in an earlier run before the table of this one is there.
int SKConst::getCoins(std::string_view prod_name) const {
    if (const int* coins = dict_config_iap_vals.find(prod_name)) return *coins;
    const CoinPack* pack = packOf(prod_name);
    if (!pack) return 0;
    const auto settings = world_.shared<DUreManagerStat>().getDicStatFromPreferensGlobal();
    return settings ? settings->get(pack->setting, pack->coins) : pack->coins;
}

// The remote configuration may have withdrawn the pack, by an amount that is none.
int SKConst::coinsPaidFor(std::string_view prod_name) const {
    const int coins = getCoins(prod_name);
    const CoinPack* pack = packOf(prod_name);
    return coins > 0 || !pack ? coins : pack->coins;
}

void SKConst::getDicStatFromServer() {
    if (!global_dic.empty()) return;
    global_dic = world_.shared<DUreManagerStat>().getDicStatFromPreferensGlobal().value_or(
        Dictionary<int>());
}

std::string SKConst::textKey(const char* family, std::string_view prod_name) {
    const CoinPack* pack = packOf(prod_name);
    return pack ? std::string(family) + pack->number : "";
}

std::string SKConst::getLangNames(std::string_view prod_name) const {
    return world_.shared<LangManager>().getLPText(textKey("IAP_N_", prod_name));
}

std::string SKConst::getLangDesc(std::string_view prod_name) const {
    return world_.shared<LangManager>().getLPText(textKey("IAP_D_", prod_name));
}

bool SKConst::getIsAvaibleAnySales(const Dictionary<int>& dict_config_static) {
    return std::any_of(std::begin(kSaleBadges), std::end(kSaleBadges),
                       [&](const auto& badge) { return dict_config_static.get(badge.first) > 0; });
}

bool SKConst::isNewIaps() const {
    const auto settings = world_.shared<DUreManagerStat>().getDicStatFromPreferensGlobal();
    return settings && settings->get(DUreManagerStat::getFuseIsNewIapsName()) == 1;
}

bool SKConst::isMagnetClose() const {
    const auto settings = world_.shared<DUreManagerStat>().getDicStatFromPreferensGlobal();
    return !settings || settings->get(DUreManagerStat::getFuseMagnetCloseName(), 1) == 1;
}

std::vector<std::string> SKConst::getIAPMas() {
    return {COINS_2000, COINS_5000, COINS_25000, COINS_100000, COINS_500000, COINS_NEW_UP};
}

std::vector<std::string> SKConst::getConstIdiAP() const {
    std::vector<std::string> products = getIAPMas();
    if (isMagnetClose())
        for (const auto& sale : HELICOPTER_SALES) products.push_back(sale.product);
    else
        products.insert(products.end(), {COINS_NEW_GOREC, COINS_NEW_CZAR_GORU});
    return products;
}

std::string SKConst::getPriceFuseByNumb(int numb) const {
    const auto& store = world_.shared<SKEventListener>();
    if (store.init_hb_param != 1 || numb < 1 || numb > std::ssize(HELICOPTER_SALES)) return {};
    const auto& products = store.list_hb_apple_names;
    const auto found = std::ranges::find(products, HELICOPTER_SALES[numb - 1].product);
    const size_t place = found - products.begin();
    return place < store.list_hb_apple_cost.size() ? store.list_hb_apple_cost[place] : "";
}
