#pragma once
// The player's profile and the blackboard of the stage: what nearly every graph reads or writes.
#include "core/Purse.h"
#include "core/StageOutcome.h"
#include "graph/holder.h"
#include "graph/steps.h"

class PlayerDATA final : public LogicGraph {
public:
    PlayerDATA();

    int PlayerMoney = 0;                             // coin balance as last loaded or saved
    int DefaultMoney = 1000;                         // given when the coin store is empty
    int COINS_BALANCE = 0;                           // balance at stage start
    int PLAYER_MONEY_BEFORE = 0;                     // before a purchase
    int EARNED_MONEY = 0;                            // coins earned in the stage
    int EXTRA_EARNED_MONEY = 0;                      // rewards of escorts and bosses
    int SCORES = 0;                                  // total score
    int STAGE_NUMBER = 0;                            // of the stage being played
    bool STAGE_COMPLETE = false;                     // the stage is won
    bool PLAYER_DEAD = false;                        // the flight is over, or waits for a revive
    int UNITS_KILLED = 0;                            // in the stage
    int UNITS_TOTAL = 0;                             // in the stage
    int STARS_COLLECTED = 0;                         // in the stage
    int STARS_TOTAL = 0;                             // in the stage
    float DISTANCE_TOTAL = 0;                        // length of the stage
    float DISTANCE_CURENT = 0;                       // flown in the stage
    std::vector<float> DISTANCE_CURENT_MULTIPLYERS;  // by stage
    std::vector<float> DISTANCE_STAGE_COEF{0, 1, 1.2, 1.3};  // by stage
    int zTotalDistance = 0;                                  // lifetime
    int zUNITSKILLED_AIR = 0;                                // lifetime
    int zUNITSKILLED_GROUND = 0;                             // lifetime
    int zUNITSKILLED_WATER = 0;                              // lifetime
    int zUnlockedStagesNumber = 0;
    int RANK_CURENT = 0;
    int RANK_XP_CURENT = 0;
    int DEATHS_TOTAL = 0;
    int REVIVES_TOTAL = 0;
    int WEAPONS_INSTORE = 0;
    float GUN_EQUIPED_DPS = 0;
    float GUN_MAX_DPS = 0;
    float MISS_EQUIPED_DPS = 0;
    float MISS_MAX_DPS = 0;
    int HELIC_EQUIPED_HEALTH = 0;
    int HELIC_MAX_HEALTH = 0;
    int CurentGUN_DAMAGE = 0;
    ObjectRef Z_MissionStatistic;  // takes "FS", the end of the stage
    int B_DISTANCE_PRICE = 500;
    int B_REVIVE_PRICE = 300;
    int B_REVIVE_PRICE_MULTYPLI = 1;
    int B_SHIELD_PRICE = 500;
    int B_STRIKE_PRICE = 500;
    int PlayerCrystals = 0;
    int Default_Crystals = 0;
    int Maximum_DAMAGE = 0;
    std::string Equiped_GUN;
    ObjectRef Equiped_MISSILE;
    ObjectRef Preview_GUN;
    ObjectRef Preview_MISSILE;

    OutcomeRecord outcome;  // of this stage; STAGE_COMPLETE follows when all is paid

    EXPOSE(PlayerMoney, DefaultMoney, COINS_BALANCE, PLAYER_MONEY_BEFORE, EARNED_MONEY,
           EXTRA_EARNED_MONEY, SCORES, STAGE_NUMBER, STAGE_COMPLETE, PLAYER_DEAD, UNITS_KILLED,
           UNITS_TOTAL, STARS_COLLECTED, STARS_TOTAL, DISTANCE_TOTAL, DISTANCE_CURENT,
           DISTANCE_CURENT_MULTIPLYERS, DISTANCE_STAGE_COEF, zTotalDistance, zUNITSKILLED_AIR,
           zUNITSKILLED_GROUND, zUNITSKILLED_WATER, zUnlockedStagesNumber, RANK_CURENT,
           RANK_XP_CURENT, DEATHS_TOTAL, REVIVES_TOTAL, WEAPONS_INSTORE, GUN_EQUIPED_DPS,
           GUN_MAX_DPS, MISS_EQUIPED_DPS, MISS_MAX_DPS, HELIC_EQUIPED_HEALTH, HELIC_MAX_HEALTH,
           CurentGUN_DAMAGE, Z_MissionStatistic, B_DISTANCE_PRICE, B_REVIVE_PRICE,
           B_REVIVE_PRICE_MULTYPLI, B_SHIELD_PRICE, B_STRIKE_PRICE, PlayerCrystals,
           Default_Crystals, Maximum_DAMAGE, Equiped_GUN, Equiped_MISSILE, Preview_GUN,
           Preview_MISSILE)

    void earn(int coins);  // beside what the way and the units bring

    // Until the coin store has been read, PlayerMoney means nothing and is not to be saved.
    bool balanceLoaded() const { return balanceLoaded_; }

private:
    void beginScene();
    void rateGun();
    void beginStage();
    void loadScores();
    void askForScores();
    void showScores();
    void loadCounters();
    void awaitHub();
    void checkBalance();
    void followBalance();
    void loadBalance();

    NamedObject zeroPoint_{*this, "_HelicZeroPoint"}, finish_{*this, "LevelFINISH"},
        scoreLabel_{*this, "PLAYERSCORES"}, hub_{*this, "_GlobalDATA"};
    Purse purse_{*this};
    bool balanceLoaded_ = false;
    int newBalance_ = 0;  // its place among those who hear of it
    Delay scorePause_{*this, [this] { askForScores(); }};
    Delay hubPause_{*this, [this] { awaitHub(); }};
    Delay balancePause_{*this, [this] { checkBalance(); }};
};
