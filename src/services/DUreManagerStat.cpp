#include "services/DUreManagerStat.h"

#include <algorithm>

#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/texts.h"
#include "engine/world.h"
#include "services/DUreManager.h"
#include "services/SKConst.h"
#include "services/SaleOffers.h"
#include "services/remote_settings.h"

static const PlainComponent<DUreManagerStat_Component> type{"DUreManagerStat"};

namespace {

constexpr const char* kCache = "DUre_FUSE_STAT";

// "KEY=1;OTHER=2". A damaged text gives nothing, so that the defaults take its place.
std::optional<Dictionary<int>> parsed(const Assets& assets, std::string_view text) {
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
    return sensible(assets, data);
}

}  // namespace

// --- what all share

std::optional<Dictionary<int>> DUreManagerStat::getDicStatFromPreferensGlobal() const {
    return parsed(world_.assets(), world_.preferences().text(kCache));
}

void DUreManagerStat::getStaticDicGlobal() {
    dict_config_static = getDicStatFromPreferensGlobal().value_or(Dictionary<int>());
}

int DUreManagerStat::returnTrueRateFromDic(std::string_view name) const {
    return dict_config_static.get(name, builtInSetting(name));
}

// The start hands them out to all, so those that come later wait for the next one.
void DUreManagerStat::received(const Dictionary<int>& settings) {
    for (const auto& [key, value] : settings)
        if (!makesSense(world_.assets(), key, value))
            world_.log.runtime(Log::error, "The remote setting \"" + key + "\" can't be " +
                                               std::to_string(value) + ": it stays " +
                                               std::to_string(builtInSetting(key)) + ".");
    world_.shared<InstFuse>().fuse_data = settings;
    world_.shared<DUreManager>().init_global_param = 1;
    if (dict_config_static.empty()) return;  // the start is still to take them
    forNextStart_ = sensible(world_.assets(), settings);
    keep(forNextStart_);
}

void DUreManagerStat::keep(const Dictionary<int>& data) {
    std::string text;
    for (const auto& [key, value] : forNextStart_.empty() ? data : forNextStart_) {
        if (key.find_first_of("=;") != key.npos) continue;  // could not be read back
        if (!text.empty()) text += ';';
        text += key + '=' + std::to_string(value);
    }
    if (!text.empty()) world_.preferences().set(kCache, text);
}

std::vector<int> DUreManagerStat::getHelicPrices() {
    helic_prices.clear();
    const auto key = [](int number) { return "HELICOPTER_" + std::to_string(number); };
    for (int number = 1; builtInSetting(key(number)) > 0; number++)
        helic_prices.push_back(returnTrueRateFromDic(key(number)));
    init_helic_param = 1;
    return helic_prices;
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
    return sensible(world().assets(), world().shared<InstFuse>().fuse_data);
}

void DUreManagerStat_Component::getDicStatStandart() {
    if (dict_config.empty()) dict_config = getDicStatFromPreferens().value_or(Dictionary<int>());
    for (const auto& [key, value] : firstSettings())
        if (!dict_config.has(key)) dict_config.set(key, value);
}

void DUreManagerStat_Component::saveDicStatToPreferens(const Dictionary<int>& data) {
    world().shared<DUreManagerStat>().keep(data);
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
