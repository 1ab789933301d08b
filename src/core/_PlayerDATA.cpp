#include "core/_PlayerDATA.h"

#include "core/Purse.h"
#include "core/SKConst.h"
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
    COINS_BALANCE = shared<SKConst>().loadMoneyCript();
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
    if (PlayerMoney <= 0 && preferences.has(SKConst::APP_MONEY)) {
        saveBalance(preferences.integer(SKConst::APP_MONEY));
        if (shared<SKConst>().loadMoneyCript() == PlayerMoney)  // else the disk has refused
            preferences.remove(SKConst::APP_MONEY);
    } else if (PlayerMoney <= 0) {
        saveBalance(DefaultMoney);
    }
    sendSignal(*this, "SPEND_MONEY", master());
}

void PlayerDATA::loadBalance() {
    PlayerMoney = shared<SKConst>().loadMoneyCript();
    balanceLoaded_ = true;
}

void PlayerDATA::saveBalance(int coins) {
    PlayerMoney = coins;
    shared<SKConst>().saveMoneyCript(coins);
}

void PlayerDATA::showBalance() {
    loadBalance();
    balanceText_ = coinText(PlayerMoney);
    const ObjectList labels = findTagged(*this, "PLAYER_MONEY_ART");
    if (!labels.empty()) balanceLabels_.begin(labels);
}
