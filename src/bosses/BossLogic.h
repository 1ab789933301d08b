#pragma once
// Watches over a boss that consists of units: notices when all of them are gone, or one group after
// another, and then ends the fight, or with the last boss the stage.
#include "combat/bosses.h"
#include "stage/FieldOfView.h"

class BossLogic final : public LogicGraph {
public:
    BossLogic();

    bool FinalBOSS = false;             // its end wins the stage
    bool BossDestroed = false;          // for others to read; never false again
    float WavesSpawnInterval = 7;       // seconds between reinforcements
    bool SpawnUnits = true;             // whether any come
    ObjectList WAVE_1, WAVE_2, WAVE_3;  // the groups of a complex boss
    bool W1_COMPLETE = false, W2_COMPLETE = false, W3_COMPLETE = false;
    bool COMPLEX_BOSS = false;
    int BossBuildingsCount = 0;  // units left at the end of the latest check
    ObjectList BOSS_UNITS;       // and all below the boss that are tagged "unit"
    int SCORES = 0;              // for the last boss, where its units bring hardly any

    EXPOSE(FinalBOSS, BossDestroed, WavesSpawnInterval, SpawnUnits, WAVE_1, WAVE_2, WAVE_3,
           W1_COMPLETE, W2_COMPLETE, W3_COMPLETE, COMPLEX_BOSS, BossBuildingsCount, BOSS_UNITS,
           SCORES)

private:
    void begin();
    void watchSlowDown();
    void reinforce();

    void countUnits();
    void groupChecked(bool complete, const char* next, Delay& again);
    bool isWon() const;
    bool setsPace() const;
    void fallen();
    void leave();

    NamedObject follower_{*this, "DEFAULT FOLOWER"};
    FieldOfView view_{*this};
    bool fighting_ = false;
    float stageSpeed_ = 0;  // how fast the stage scrolled when the boss came
    Vec3 reinforcementsFrom_;

    // In the order in which they run.
    Spawner reinforcements_{*this, [this](ObjectRef) { nextWave_.begin(WavesSpawnInterval); }};
    Ease<float> speedUp_;
    Delay nextWave_{*this, [this] { reinforce(); }};
    Delay slowDownWatch_{*this, [this] { watchSlowDown(); }};
    Interpolate<float> zoom_;
    StageEnd end_{*this, [this] { return isWon(); }};
    SurvivorWalk group1_{*this,
                         WAVE_1,
                         {.emptied = [this] { W1_COMPLETE = true; },
                          .done = [this] { groupChecked(W1_COMPLETE, "CW2", again1_); }}};
    Delay again1_{*this, [this] { sendSignal(*this, "CW1"); }};
    SurvivorWalk group2_{*this,
                         WAVE_2,
                         {.emptied = [this] { W2_COMPLETE = true; },
                          .done = [this] { groupChecked(W2_COMPLETE, "CW3", again2_); }}};
    Delay again2_{*this, [this] { sendSignal(*this, "CW2"); }};
    Delay again3_{*this, [this] { sendSignal(*this, "CW3"); }};
    SurvivorWalk group3_{*this,
                         WAVE_3,
                         {.emptied = [this] { W3_COMPLETE = true; },
                          .done = [this] { groupChecked(W3_COMPLETE, "BOSS COMPLETE", again3_); }}};
    SurvivorWalk units_{*this, BOSS_UNITS, {.done = [this] { countUnits(); }}};
    Delay unitsAgain_{*this, [this] { sendSignal(*this, "CU"); }};
};
