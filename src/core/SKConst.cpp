#include "core/SKConst.h"

#include <algorithm>
#include <cstdint>

#include "core/DUreManagerStat.h"
#include "core/IniFile.h"
#include "core/dates.h"
#include "core/services.h"
#include "core/texts.h"
#include "engine/device.h"
#include "engine/preferences.h"
#include "engine/world.h"

namespace {

constexpr const char *FILE_MONEY_NAME = "zanachka.ini", *KEY_FILE_MONEY = "MONEY",
                     *KEY_FILE_SCORES = "SCORES", *KEY_FILE_IDID = "IDIDHASH",
                     *KEY_FILE_WEEKNUM = "WEEKNUM", *KEY_FILE_FALSE_USER = "FALSEUSER",
                     *KEY_FILE_DAYS = "DAYS";

int saturatedSum(int a, int b) {
    return static_cast<int>(std::clamp<int64_t>(int64_t{a} + b, INT32_MIN, INT32_MAX));
}

}  // namespace

// --- coins

int SKConst::loadMoneyCript() const {
    int coins = 0;
    world_.guarded([&] { coins = loadOwned(KEY_FILE_MONEY); });
    return coins;
}

void SKConst::saveMoneyCript(int coins) {
    world_.guarded([&] { saveOwned(KEY_FILE_MONEY, coins); });
}

int SKConst::addToIAPCript(int val) {
    const int coins = saturatedSum(loadOwned(KEY_FILE_MONEY), val);
    saveOwned(KEY_FILE_MONEY, coins);
    return coins;
}

std::string SKConst::getUserId() const { return world_.device().identifier; }

Dictionary<std::string> SKConst::load() const {
    return world_.shared<IniFile>().Load(FILE_MONEY_NAME);
}

void SKConst::append(const Dictionary<std::string>& pairs) {
    world_.shared<IniFile>().Append(FILE_MONEY_NAME, pairs);
}

int SKConst::loadOwned(std::string_view key) const {
    const auto data = load();
    return data.has(KEY_FILE_IDID) ? wholeNumber(data.get(key)).value_or(0) : 0;
}

void SKConst::saveOwned(std::string_view key, int value) {
    append({{KEY_FILE_IDID, getUserId()}, {std::string(key), std::to_string(value)}});
}

int SKConst::loadSomeICript(std::string_view keykey) const {
    return wholeNumber(load().get(keykey)).value_or(0);
}

void SKConst::saveSomeICript(std::string_view keykey, int score) {
    append({{std::string(keykey), std::to_string(score)}});
}

// --- score of the week

void SKConst::setScoresFromEndStage(int input_score) {
    Log& log = world_.log;
    bool cheated = isUserFalse();
    int before = loadOwned(KEY_FILE_SCORES);
    const int week = getWeekNum(), oldWeek = getOldWeekNum();
    if (oldWeek != week) {
        log.info("SAVE BLAT': ");
        setOldWeekNum(week);
        before = 0;
    }
    if (input_score > MAX_SCORES_PER_STAGE) cheated = true;
    const int total = saturatedSum(before, input_score);
    saveOwned(KEY_FILE_SCORES, total);
    log.info("cw: " + std::to_string(week));
    log.info("ow: " + std::to_string(oldWeek));
    log.info("bs: " + std::to_string(before));
    log.info("fs: " + std::to_string(total));
    log.info(std::string("ifalse: ") + (cheated ? "True" : "False"));

    auto& leaderboard = world_.shared<TopScores>();
    if (trimmed(world_.shared<LoginMailManager>().key_serv_pass).empty()) {
        log.info("*800");
        leaderboard.getScoressNopPass(total, cheated);
    } else {
        log.info("*900");
        leaderboard.getScoress(total, cheated);
    }
}

int SKConst::getOldWeekNum() {
    if (old_week_num > 0)
        world_.log.info("Val BALT': " + std::to_string(old_week_num));
    else
        old_week_num = loadSomeICript(KEY_FILE_WEEKNUM);
    return old_week_num;
}

void SKConst::setOldWeekNum(int valval) {
    old_week_num = valval;
    saveSomeICript(KEY_FILE_WEEKNUM, valval);
}

bool SKConst::isUserFalse() {
    if (is_ufalse_gl == 0) is_ufalse_gl = load().has(KEY_FILE_FALSE_USER) ? 1 : -1;
    return is_ufalse_gl == 1;
}

void SKConst::saveFalseUser() {
    world_.log.info("gg = " + dateText(world_.clock.ticks()));
    append({{KEY_FILE_FALSE_USER, "Y"}});
    is_ufalse_gl = 1;
}

void SKConst::saveCurDate() {
    const std::string now = dateText(world_.clock.ticks());
    world_.log.info("gg = " + now);
    append({{KEY_FILE_DAYS, now}});
}

void SKConst::getDaysCount() const {
    const auto data = load();
    const std::string* stored = data.find(KEY_FILE_DAYS);
    if (!stored) return world_.log.info("NOOOO = ");
    const auto ticks = dateTicks(*stored);
    if (!ticks) return;
    world_.log.info("gg1 = " + *stored);
    world_.log.info("gg3 = " + std::to_string((world_.clock.ticks() - *ticks) / 1e7));
}

// --- counters in the preferences

int SKConst::getIAP(std::string_view iap_name) const {
    return world_.preferences().integer(iap_name);
}

void SKConst::setIAP(std::string_view iap_name, int app_session_count) {
    world_.preferences().set(iap_name, app_session_count);
}

int SKConst::addToIAP(std::string_view iap_name, int val) {
    const int sum = saturatedSum(getIAP(iap_name), val);
    setIAP(iap_name, sum);
    return sum;
}
