#pragma once
// Leads through the first stage: two groups of targets, the second behind a lesson about boosts.
// What has been done stays done, also when the stage is flown again.
#include "combat/bosses.h"

class tut_main final : public LogicGraph {
public:
    tut_main();

    ObjectList part_1_objects, part_2_objects;  // targets that still stand
    ObjectList part_3_objects;                  // not used
    float PLAYER_POS = 0;                       // how far the player is
    ObjectRef TUT_BUY;                          // the lesson about boosts
    bool P1_COMPLETE = false, P2_COMPLETE = false;

    EXPOSE(part_1_objects, part_2_objects, part_3_objects, PLAYER_POS, TUT_BUY, P1_COMPLETE,
           P2_COMPLETE)

private:
    static constexpr float kPause = 3;  // seconds between two looks at the targets

    void hideTargets();
    void goOn();
    void watchFirstPart();
    void awaitPlayer();
    void watchSecondPart();
    void finish(int part);
    void report();

    NamedObject frame_{*this, "_PlayerControls"}, hub_{*this, "_GlobalDATA"};
    SurvivorWalk first_{*this, part_1_objects, {.done = [this] { firstPause_.begin(kPause); }}};
    Delay firstPause_{*this, [this] { sendSignal(*this, "tp1"); }};
    Delay playerPause_{*this, [this] { sendSignal(*this, "tp2"); }};
    SurvivorWalk second_{*this, part_2_objects, {.done = [this] { secondPause_.begin(kPause); }}};
    Delay secondPause_{*this, [this] { watchSecondPart(); }};
    Destroyer allDone_{*this, [this] { sendSignal(*this, "tutComplete"); }};
};
