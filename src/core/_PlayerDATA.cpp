#include "core/_PlayerDATA.h"

#include "core/CoinFile.h"
#include "core/chosen_stage.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const GraphType<PlayerDATA> type{"_PlayerDATA"};

PlayerDATA::PlayerDATA() {
    onStart([this] { beginScene(); }, On::master);
    onLateStart(
        [this] {
            loadCounters();
            awaitHub();
        },
        On::master);
    onSignal("US", [this] { showScores(); });
    onGraphState([this] { followBalance(); },
                 [this] { shared<CoinFile>().newBalance.leave(newBalance_); }, {});
}

void PlayerDATA::earn(int coins) { EXTRA_EARNED_MONEY = saturatedSum(EXTRA_EARNED_MONEY, coins); }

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
    STAGE_NUMBER = toInt(chosenStage(world().preferences()));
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
}

void PlayerDATA::followBalance() {
    newBalance_ = shared<CoinFile>().newBalance.join([this](int coins) { PlayerMoney = coins; });
}

void PlayerDATA::loadBalance() {
    PlayerMoney = purse_.balance();
    balanceLoaded_ = true;
}
