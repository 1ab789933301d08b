#include "services/remote_settings.h"

#include <algorithm>
#include <climits>

#include "engine/assets.h"

namespace {
struct Range {
    int least = INT_MIN, most = INT_MAX;
};
constexpr int kLastStage = INT_MIN;  // stands for the last one in assets/templates/stages.json
constexpr Range kAny{}, kSwitch{0, 1}, kCount{0}, kPrice{1};
constexpr Range kEvery{-1};              // -1: each time
constexpr Range kStage{-1, kLastStage};  // below 1: none
constexpr Range kPlace{1, 3};            // the map, the hangar, the results

struct Setting {
    const char* key;
    int builtIn;
    Range range;
};

constexpr Setting kFirst[] = {
    {"AD_FUSE_StartOnSession", 4, kCount},
    {"AD_CHARTBOOST_StartOnSession", 4, kCount},
    {"AD_PLAYHAVEN_StartOnSession", 4, kCount},
    {"AD_FUSE_Spot", 1, kCount},
    {"AD_CHARTBOOST_Spot", 1, kCount},
    {"AD_PLAYHAVEN_Spot", 1, kCount},
    {"AD_FUSE_Frequency", 3, kEvery},
    {"AD_CHARTBOOST_Frequency", 3, kEvery},
    {"AD_PLAYHAVEN_Frequency", 3, kEvery},
    {"ADS_SDK_X2BUTTON", 0, kCount},
    {"NUM_STAGE_CLOSE_AD", 4, kStage},
    {"IS_CLOSE_MAGNET", 0, kSwitch},
    {"IS_NEW_IAPS", 0, kSwitch},
    {"AD_FUSE_1_Sales_Available", 1, kSwitch},
    {"AD_FUSE_2_Sales_Available", 1, kSwitch},
    {"AD_FUSE_3_Sales_Available", 0, kSwitch},
    {"AD_FUSE_1_Sales_Numb_Show", 3, kStage},
    {"AD_FUSE_2_Sales_Numb_Show", 5, kStage},
    {"AD_FUSE_3_Sales_Numb_Show", 0, kStage},
    {"AD_FUSE_LP_IAP_DATE_SALES", 0, kAny},
    {"HSALES_1", 0, kAny},
    {"HSALES_2", 0, kAny},
    {"HSALES_3", 0, kAny},
    {"IS_HELI_LOCK", 0, kSwitch},
    {"IS_FUSE_MAIN", 0, kAny},
    {"IS_BUY_VERF", 0, kAny},
    {"PCR_S_1", 5, kAny},
    {"PCR_S_2", 10, kAny},
    {"PCR_S_3", 15, kAny},
    {"PCR_W_1", 1, kAny},
    {"PCR_W_2", 1, kAny},
    {"PCR_W_3", 1, kAny},
    {"COINS_CONTROL_EP", 1, kSwitch},
    {"DISTANCE_TO_COINS_EP", 10000, kCount},
    {"IS_EVPL_ON", 0, kSwitch},
};

// Of the coin packs, whose coins stand in the store's table, every value makes sense: below 1 a
// pack isn't sold.
constexpr Setting kOthers[] = {
    {"RATE_WINS", 5, kAny},  // below 0 it counts like above
    {"RATE_TIME", 0, kAny},           {"RATE_PLACE", 3, kPlace},
    {"RATE_MAXVIEWS", 5, kAny},       {"HELICOPTER_1", 25000, kPrice},
    {"HELICOPTER_2", 100000, kPrice}, {"HELICOPTER_3", 250000, kPrice},
    {"HELICOPTER_4", 350000, kPrice}, {"HELICOPTER_5", 500000, kPrice},
};

const Setting* settingOf(std::string_view key) {
    for (const Setting& setting : kFirst)
        if (setting.key == key) return &setting;
    const auto* other = std::ranges::find(kOthers, key, &Setting::key);
    return other == std::end(kOthers) ? nullptr : other;
}
}  // namespace

const Dictionary<int>& firstSettings() {
    static const Dictionary<int> all = [] {
        Dictionary<int> values;
        for (const Setting& setting : kFirst) values.set(setting.key, setting.builtIn);
        return values;
    }();
    return all;
}

int builtInSetting(std::string_view key) {
    const Setting* setting = settingOf(key);
    return setting ? setting->builtIn : 0;
}

bool makesSense(const Assets& assets, std::string_view key, int value) {
    const Setting* setting = settingOf(key);
    if (!setting) return true;
    int most = setting->range.most;
    if (most == kLastStage) most = static_cast<int>(assets.values<float>("STAGES", "coins").size());
    return value >= setting->range.least && value <= most;
}

Dictionary<int> sensible(const Assets& assets, const Dictionary<int>& settings) {
    Dictionary<int> result;
    for (const auto& [key, value] : settings)
        result.set(key, makesSense(assets, key, value) ? value : builtInSetting(key));
    return result;
}
