#include "services/DUreManager.h"

#include "core/CoinFile.h"
#include "core/IniFile.h"
#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "graph/library.h"
#include "language/LangManager.h"
#include "language/Words.h"
#include "language/text_format.h"
#include "services/CheckInternet.h"
#include "services/DUreManagerStat.h"

static const PlainComponent<DUreManager_Component> type{"DUreManager"};

static constexpr const char *RATE_FILE_NAME = "rate.ini",
                            *RATE_LAST_GAME_STATUS_NAME = "LAST_G_STAT",
                            *RATE_IS_SHOW_NOW = "IS_SHOW", *VALS_IS_STOP_LATER = "STOP_LATER",
                            *PREF_RATE_NO_SHOW = "R_N_S", *STAGE_PREFIX_START_COUNT = "S_C",
                            *STAGE_PREFIX_WIN_COUNT = "W_C", *STAGE_PREFIX_DIE_COUNT = "D_C",
                            *STAGE_PREFIX_TOTAL_WIN_COUNT = "T_W_C";

// --- what all share

void DUreManager::goToMarket() {
    if (!storeAddress.empty()) world_.device().openAddress(storeAddress);
}

std::string DUreManager::getRateText(int max_length) {
    is_rate_show = false;
    const std::string text =
        world_.shared<Words>().translated(world_.shared<LangManager>().getRateText());
    return max_length > 0 ? wrapped(text, max_length) : text;
}

int DUreManager::loadPrefInt(std::string_view pref_name) const {
    return world_.preferences().integer(pref_name);
}

int DUreManager::winsOf(int stage) const {
    return loadPrefInt(DUreManager_Component::getLevelName(stage) + STAGE_PREFIX_WIN_COUNT);
}

void DUreManager::saveValToFile(const std::string& file_name, const std::string& param_name,
                                const std::string& val) {
    world_.guarded([&] { world_.shared<IniFile>().Append(file_name, {{param_name, val}}); });
}

// --- what sits on "_ZezeDevo"

void DUreManager_Component::wake() { world().shared<DUreManager>().storeAddress = storeAddress; }

void DUreManager_Component::tell(std::string_view what, const std::vector<std::string>& values) {
    if (const auto& service = world().shared<DUreManager>().service) service(what, values);
}

int DUreManager_Component::increasePrefParam(std::string_view pref_param_name) {
    const int count = saturatedSum(world().preferences().integer(pref_param_name), 1);
    world().preferences().set(pref_param_name, count);
    return count;
}

void DUreManager_Component::setDUreStartStageEvent(int stage_number, int, int) {
    increasePrefParam(getLevelName(stage_number) + STAGE_PREFIX_START_COUNT);
}

void DUreManager_Component::setDUreEndStageEvent(bool stage_is_completed, int, int, int,
                                                 int stage_number, int) {
    const std::string stage = getLevelName(stage_number);
    if (stage_is_completed) {
        increasePrefParam(stage + STAGE_PREFIX_WIN_COUNT);
        increasePrefParam(STAGE_PREFIX_TOTAL_WIN_COUNT);
    } else {
        increasePrefParam(stage + STAGE_PREFIX_DIE_COUNT);
    }
    world().shared<DUreManager>().saveValToFile(RATE_FILE_NAME, RATE_LAST_GAME_STATUS_NAME,
                                                stage_is_completed ? "W" : "L");
}

void DUreManager_Component::setDanForPlakatAndEp(bool, int, int, int distance, int, int) {
    auto& configuration = world().shared<DUreManagerStat>();
    configuration.setDistanceForEp(distance);
    configuration.is_plakat_show = false;
}

void DUreManager_Component::getRateWindow(int place) {
    const auto& configuration = world().shared<DUreManagerStat>();
    const auto& preferences = world().preferences();
    if (is_rate_delay_go || preferences.integer(PREF_RATE_NO_SHOW) > 0) return;
    Dictionary<std::string> state;
    world().guarded([&] { state = world().shared<IniFile>().Load(RATE_FILE_NAME); });
    if (state.empty() || place != configuration.getRatePlace()) return;
    if (state.get(VALS_IS_STOP_LATER) == "Y" || state.get(RATE_IS_SHOW_NOW) == "Y") {
        increasePrefParam(PREF_RATE_NO_SHOW);
        return;
    }
    if (state.get(RATE_LAST_GAME_STATUS_NAME, "L") == "L") return;
    const int wins = preferences.integer(STAGE_PREFIX_TOTAL_WIN_COUNT);
    const int every = configuration.getRateWin();
    if (wins < 1 || every == 0 || wins % every != 0) return;
    if (configuration.getRateTime() != 0)
        is_rate_delay_go = true;  // a later question, which never comes
    else
        RateDialogPopUp();
}

// Only when the answer can lead somewhere.
void DUreManager_Component::RateDialogPopUp() {
    auto& all = world().shared<DUreManager>();
    all.is_rate_show =
        !all.storeAddress.empty() && world().shared<CheckInternet>().is_internet_connect;
}
