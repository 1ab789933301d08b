#pragma once
// The figures of all stages. Those of a stage stand together in assets/templates/stages.json; the
// graphs that go by them have a component "by stage" beside them, which writes their lists.
#include <vector>

#include "engine/math.h"

class World;

struct StageFigures {
    int rank = 0;              // of the player, from which on it is open
    float coins = 0;           // for 20 m
    std::vector<int> rewards;  // coins, after each list of missions
    // Missions: what to reach and the coins to skip it. Metres (A), enemies (B), coins (C): first
    // in one go (AX, BX, CX), then over all flights (AA, BB, CC), then more in one go (AY, BY, CY).
    Vec2 AA, AX, AY, BB, BX, BY, CC, CX, CY;
    bool revive = true;     // after a death, if the player can pay for it
    bool headStart = true;  // is for sale, if the scene has a button for it
};

struct StageTable {
    // The last missions of a stage are of the same kinds as its first: their place in those lists
    // is this much further on. Saved games name them by it; accounts carry as many stages.
    static constexpr size_t kLastMissions = 16;
    static constexpr int kMissions = 9;  // of a stage: AA to CY

    explicit StageTable(World& world);
    std::vector<StageFigures> stages;  // 1, 2 ...

    int last() const { return static_cast<int>(stages.size()); }
    const StageFigures& of(int stage) const;  // what holds everywhere for a number without a stage
};
