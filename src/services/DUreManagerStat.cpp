#include "services/DUreManagerStat.h"

#include <algorithm>

#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/texts.h"
#include "engine/world.h"
#include "services/SKConst.h"
#include "services/SaleOffers.h"

static const PlainComponent<DUreManagerStat_Component> type{"DUreManagerStat"};

namespace {

constexpr const char* kCache = "DUre_FUSE_STAT";

const Dictionary<int> kDefaults = {
    {"AD_FUSE_StartOnSession", 4},
    {"AD_CHARTBOOST_StartOnSession", 4},
    {"AD_PLAYHAVEN_StartOnSession", 4},
    {"AD_FUSE_Spot", 1},
    {"AD_CHARTBOOST_Spot", 1},
    {"AD_PLAYHAVEN_Spot", 1},
    {"AD_FUSE_Frequency", 3},
    {"AD_CHARTBOOST_Frequency", 3},
    {"AD_PLAYHAVEN_Frequency", 3},
    {"ADS_SDK_X2BUTTON", 0},
    {"NUM_STAGE_CLOSE_AD", 4},
    {"IS_CLOSE_MAGNET", 0},
    {"IS_NEW_IAPS", 0},
    {"AD_FUSE_1_Sales_Available", 1},
    {"AD_FUSE_2_Sales_Available", 1},
    {"AD_FUSE_3_Sales_Available", 0},
    {"AD_FUSE_1_Sales_Numb_Show", 3},
    {"AD_FUSE_2_Sales_Numb_Show", 5},
    {"AD_FUSE_3_Sales_Numb_Show", 0},
    {"AD_FUSE_LP_IAP_DATE_SALES", 0},
    {"HSALES_1", 0},
    {"HSALES_2", 0},
    {"HSALES_3", 0},
    {"IS_HELI_LOCK", 0},
    {"IS_FUSE_MAIN", 0},
    {"IS_BUY_VERF", 0},
    {"PCR_S_1", 5},
    {"PCR_S_2", 10},
    {"PCR_S_3", 15},
    {"PCR_W_1", 1},
    {"PCR_W_2", 1},
    {"PCR_W_3", 1},
    {"COINS_CONTROL_EP", 1},
    {"DISTANCE_TO_COINS_EP", 10000},
    {"IS_EVPL_ON", 0},
};

// "KEY=1;OTHER=2". A damaged text gives nothing, so that the defaults take its place.
std::optional<Dictionary<int>> parsed(std::string_view text) {
    text = text.substr(0, text.find_last_not_of(';') + 1);
    if (text.empty()) return {};
    Dictionary<int> data;
    for (size_t begin = 0; begin <= text.size();) {
        const size_t end = std::min(text.find(';', begin), text.size());
        const std::string_view piece = text.substr(begin, end - begin);
        begin = end + 1;
        const size_t equals = piece.find('=');
        if (equals == piece.npos) return {};
        const std::string_view key = piece.substr(0, equals), rest = piece.substr(equals + 1);
        const auto value = wholeNumber(rest.substr(0, rest.find('=')));
        if (!value || data.has(key)) return {};
        data.set(key, *value);
    }
    return data;
}

}  // namespace

// --- what all share

std::optional<Dictionary<int>> DUreManagerStat::getDicStatFromPreferensGlobal() const {
    return parsed(world_.preferences().text(kCache));
}

void DUreManagerStat::getStaticDicGlobal() {
    dict_config_static = getDicStatFromPreferensGlobal().value_or(Dictionary<int>());
}

int DUreManagerStat::returnTrueRateFromDic(std::string_view name) const {
    static const Dictionary<int> kRateDefaults = {
        {"RATE_WINS", 5}, {"RATE_TIME", 0}, {"RATE_PLACE", 3}, {"RATE_MAXVIEWS", 5}};
    return dict_config_static.get(name, kRateDefaults.get(name));
}

std::array<int, 5> DUreManagerStat::getHelicPrices() {
    constexpr std::array<int, 5> kPrices = {25000, 100000, 250000, 350000, 500000};
    for (size_t i = 0; i < kPrices.size(); i++)
        helic_prices[i] = dict_config_static.get("HELICOPTER_" + std::to_string(i + 1), kPrices[i]);
    init_helic_param = 1;
    return helic_prices;
}

std::string DUreManagerStat::fuse_hb_dic_SKU(int offer) {
    constexpr const char* kProducts[] = {SKConst::FUSE_SALES_1, SKConst::FUSE_SALES_2,
                                         SKConst::FUSE_SALES_3};
    return offer >= 1 && offer <= 3 ? kProducts[offer - 1] : "";
}

int DUreManagerStat::getAppSession() const { return world_.preferences().integer("SESSION_COUNT"); }

void DUreManagerStat::setDistanceForEp(int distance) {
    if (getValRecFrmGlobal("COINS_CONTROL_EP") != 1) return;
    const int least = getValRecFrmGlobal("DISTANCE_TO_COINS_EP");
    is_show_coins_ep = least != 0 && least < distance;
}

void DUreManagerStat::openPlakat(int stage) {
    if (!posterAddress.empty()) world_.device().openAddress(posterAddress);
    onsendPCRDan.raise(1, stage);
}

// --- what sits on "_ZezeDevo"

void DUreManagerStat_Component::wake() {
    world().shared<DUreManagerStat>().posterAddress = posterAddress;
}

void DUreManagerStat_Component::initDicStatGlobal() {
    initBoolParametrs();
    dict_config = getDicStatFromServer();
    getDicStatStandart();
    saveDicStatToPreferens(dict_config);
    setEPParametrs();
}

void DUreManagerStat_Component::initDicStat() {
    initBoolParametrs();
    getDicStatStandart();
    saveDicStatToPreferens(dict_config);
}

void DUreManagerStat_Component::initBoolParametrs() {
    is_end_stage_dan_load = true;
    is_show_charboost_ad = is_show_play_haven_ad = is_show_dure_ad = false;
}

Dictionary<int> DUreManagerStat_Component::getDicStatFromServer() {
    return world().shared<InstFuse>().fuse_data;
}

void DUreManagerStat_Component::getDicStatStandart() {
    if (dict_config.empty()) dict_config = getDicStatFromPreferens().value_or(Dictionary<int>());
    for (const auto& [key, value] : kDefaults)
        if (!dict_config.has(key)) dict_config.set(key, value);
}

void DUreManagerStat_Component::saveDicStatToPreferens(const Dictionary<int>& data) {
    std::string text;
    for (const auto& [key, value] : data) {
        if (key.find_first_of("=;") != key.npos) continue;  // could not be read back
        if (!text.empty()) text += ';';
        text += key + '=' + std::to_string(value);
    }
    if (!text.empty()) world().preferences().set(kCache, text);
}

std::optional<Dictionary<int>> DUreManagerStat_Component::getDicStatFromPreferens() {
    return world().shared<DUreManagerStat>().getDicStatFromPreferensGlobal();
}

void DUreManagerStat_Component::setEPParametrs() {
    world().preferences().set("RECORD", getDicVal("IS_EVPL_ON"));
}

bool DUreManagerStat_Component::isSalesAvaible() {
    return SKConst::getIsAvaibleAnySales(dict_config);
}

void DUreManagerStat_Component::startSalesBaner(int stage) {
    world().shared<SaleOffers>().begin(stage, dict_config);
}

void DUreManagerStat_Component::showCarboosPlayhavenAds() {
    auto& all = world().shared<DUreManagerStat>();
    getDicStatStandart();
    is_show_charboost_ad = is_show_dure_ad = false;
    is_show_play_haven_ad = calculateAds(all.getAppSession(), all.game_count, "AD_PLAYHAVEN_Spot",
                                         "AD_PLAYHAVEN_StartOnSession", "AD_PLAYHAVEN_Frequency");
    is_end_stage_dan_load = true;
    all.game_count++;
}

bool DUreManagerStat_Component::calculateAds(int session, int game, std::string_view spot,
                                             std::string_view start,
                                             std::string_view frequency) const {
    if (getDicVal(spot) == 0 || session < getDicVal(start)) return false;
    if (session == getDicVal(start) && game == 0) return true;
    const int every = getDicVal(frequency);
    return every == -1 || (every != 0 && (game + 1) % every == 0);
}
