#include "core/_PlayerDATA.h"

#include "core/CoinFile.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const GraphType<PlayerDATA> type{"_PlayerDATA"};

PlayerDATA::PlayerDATA()
    : balanceLabels_(*this, [this](ObjectRef label) { write(label, &Label::text, balanceText_); }) {
    onStart([this] { beginScene(); }, On::master);
    onLateStart([this] { loadCounters(), awaitHub(); }, On::master);
    onSignal("US", [this] { showScores(); });
    onSignal("SET MONEY", [this] { showBalance(); });
}

void PlayerDATA::beginScene() {
    rateGun();
    if (findObject(*this, "LevelFINISH")) beginStage();
    loadScores();
}

void PlayerDATA::rateGun() {
    const Preferences& preferences = world().preferences();
    if (!preferences.has("GUN_SHOOT_INTERVAL")) return;
    const float shotsPerSecond = divide(*this, 1.f, preferences.number("GUN_SHOOT_INTERVAL"));
    GUN_EQUIPED_DPS = static_cast<float>(preferences.integer("GUN_DAMAGE")) * shotsPerSecond;
}

void PlayerDATA::beginStage() {
    DISTANCE_TOTAL = distanceBetween(zeroPoint_, finish_);
    STAGE_NUMBER = toInt(world().preferences().text("STAGE", "1"));
    COINS_BALANCE = purse_.balance();
    sendSignal(*this, "onStageStartDURE", hub_);
    Z_MissionStatistic = findObject(*this, "MissionStatistic");
    if (!Z_MissionStatistic)
        Z_MissionStatistic =
            spawnAt(*this, "GUI", "MissionStatistic", {0, 10000, 0}, {}, {}, "MissionStatistic");
}

// --- score

void PlayerDATA::loadScores() {
    Preferences& preferences = world().preferences();
    if (preferences.has("SCORES"))
        SCORES = preferences.integer("SCORES");
    else
        preferences.set("SCORES", SCORES);
    askForScores();
}

void PlayerDATA::askForScores() { sendSignal(*this, "US"); }

void PlayerDATA::showScores() {
    if (!scoreLabel_) return;
    write(scoreLabel_, &Label::text, toText(SCORES));
    scorePause_.begin(0.2f);
}

// --- lifetime counters and coins

void PlayerDATA::loadCounters() {
    const Preferences& preferences = world().preferences();
    zTotalDistance = preferences.integer("totalDist");
    zUNITSKILLED_AIR = preferences.integer("dU_air");
    zUNITSKILLED_GROUND = preferences.integer("dU_ground");
    zUNITSKILLED_WATER = preferences.integer("dU_water");
}

void PlayerDATA::awaitHub() {
    if (!hub_) hub_ = findObject(*this, "_GlobalDATA");
    if (hub_)
        balancePause_.begin(0.2f);
    else
        hubPause_.begin(0.1f);
}

void PlayerDATA::checkBalance() {
    Preferences& preferences = world().preferences();
    loadBalance();
    if (PlayerMoney <= 0 && preferences.has(CoinFile::OLD_PREFERENCE)) {
        purse_.fill(preferences.integer(CoinFile::OLD_PREFERENCE));
        preferences.remove(CoinFile::OLD_PREFERENCE);
    } else if (PlayerMoney <= 0) {
        purse_.fill(DefaultMoney);
    }
    sendSignal(*this, "SPEND_MONEY", master());
}

void PlayerDATA::loadBalance() {
    PlayerMoney = purse_.balance();
    balanceLoaded_ = true;
}

void PlayerDATA::showBalance() {
    loadBalance();
    balanceText_ = coinText(PlayerMoney);
    const ObjectList labels = findTagged(*this, "PLAYER_MONEY_ART");
    if (!labels.empty()) balanceLabels_.begin(labels);
}

// --- what scene data knows

void PlayerDATA::expose(Exposed<PlayerDATA>& values) {
    values("PlayerMoney", &PlayerDATA::PlayerMoney);
    values("DefaultMoney", &PlayerDATA::DefaultMoney);
    values("COINS_BALANCE", &PlayerDATA::COINS_BALANCE);
    values("PLAYER_MONEY_BEFORE", &PlayerDATA::PLAYER_MONEY_BEFORE);
    values("EARNED_MONEY", &PlayerDATA::EARNED_MONEY);
    values("EXTRA_EARNED_MONEY", &PlayerDATA::EXTRA_EARNED_MONEY);
    values("SCORES", &PlayerDATA::SCORES);
    values("STAGE_NUMBER", &PlayerDATA::STAGE_NUMBER);
    values("STAGE_COMPLETE", &PlayerDATA::STAGE_COMPLETE);
    values("PLAYER_DEAD", &PlayerDATA::PLAYER_DEAD);
    values("UNITS_KILLED", &PlayerDATA::UNITS_KILLED);
    values("UNITS_TOTAL", &PlayerDATA::UNITS_TOTAL);
    values("STARS_COLLECTED", &PlayerDATA::STARS_COLLECTED);
    values("STARS_TOTAL", &PlayerDATA::STARS_TOTAL);
    values("DISTANCE_TOTAL", &PlayerDATA::DISTANCE_TOTAL);
    values("DISTANCE_CURENT", &PlayerDATA::DISTANCE_CURENT);
    values("DISTANCE_CURENT_MULTIPLYERS", &PlayerDATA::DISTANCE_CURENT_MULTIPLYERS);
    values("DISTANCE_STAGE_COEF", &PlayerDATA::DISTANCE_STAGE_COEF);
    values("zTotalDistance", &PlayerDATA::zTotalDistance);
    values("zUNITSKILLED_AIR", &PlayerDATA::zUNITSKILLED_AIR);
    values("zUNITSKILLED_GROUND", &PlayerDATA::zUNITSKILLED_GROUND);
    values("zUNITSKILLED_WATER", &PlayerDATA::zUNITSKILLED_WATER);
    values("zUnlockedStagesNumber", &PlayerDATA::zUnlockedStagesNumber);
    values("RANK_CURENT", &PlayerDATA::RANK_CURENT);
    values("RANK_XP_CURENT", &PlayerDATA::RANK_XP_CURENT);
    values("DEATHS_TOTAL", &PlayerDATA::DEATHS_TOTAL);
    values("REVIVES_TOTAL", &PlayerDATA::REVIVES_TOTAL);
    values("WEAPONS_INSTORE", &PlayerDATA::WEAPONS_INSTORE);
    values("GUN_EQUIPED_DPS", &PlayerDATA::GUN_EQUIPED_DPS);
    values("GUN_MAX_DPS", &PlayerDATA::GUN_MAX_DPS);
    values("MISS_EQUIPED_DPS", &PlayerDATA::MISS_EQUIPED_DPS);
    values("MISS_MAX_DPS", &PlayerDATA::MISS_MAX_DPS);
    values("HELIC_EQUIPED_HEALTH", &PlayerDATA::HELIC_EQUIPED_HEALTH);
    values("HELIC_MAX_HEALTH", &PlayerDATA::HELIC_MAX_HEALTH);
    values("CurentGUN_DAMAGE", &PlayerDATA::CurentGUN_DAMAGE);
    values("Z_MissionStatistic", &PlayerDATA::Z_MissionStatistic);
    values("B_DISTANCE_PRICE", &PlayerDATA::B_DISTANCE_PRICE);
    values("B_REVIVE_PRICE", &PlayerDATA::B_REVIVE_PRICE);
    values("B_REVIVE_PRICE_MULTYPLI", &PlayerDATA::B_REVIVE_PRICE_MULTYPLI);
    values("B_SHIELD_PRICE", &PlayerDATA::B_SHIELD_PRICE);
    values("B_STRIKE_PRICE", &PlayerDATA::B_STRIKE_PRICE);
    values("PlayerCrystals", &PlayerDATA::PlayerCrystals);
    values("Default_Crystals", &PlayerDATA::Default_Crystals);
    values("Maximum_DAMAGE", &PlayerDATA::Maximum_DAMAGE);
    values("Equiped_GUN", &PlayerDATA::Equiped_GUN);
    values("Equiped_MISSILE", &PlayerDATA::Equiped_MISSILE);
    values("Preview_GUN", &PlayerDATA::Preview_GUN);
    values("Preview_MISSILE", &PlayerDATA::Preview_MISSILE);
}
