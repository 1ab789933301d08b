#pragma once
// Leads through a stage of three parts: when the boss of one has fallen, the next part appears
// around the player. The last boss ends the stage.
#include "combat/bosses.h"

class STAGE_PARTS_CONTROL final : public LogicGraph {
public:
    STAGE_PARTS_CONTROL();

    ObjectRef P1_OBJ, P2_OBJ, P3_OBJ;
    bool P1_COMPLETE = false, P2_COMPLETE = false, P3_COMPLETE = false;
    float check_rate = 0.1f;  // seconds
    float GOES_DOWN = 0;      // seconds in which the last boss is seen to, before the results

    EXPOSE(P1_OBJ, P2_OBJ, P3_OBJ, P1_COMPLETE, P2_COMPLETE, P3_COMPLETE, check_rate, GOES_DOWN)

private:
    void begin();
    void check();
    void bringIn(ObjectRef part, ObjectRef beaten);
    bool isWon() const;
    void win();

    ObjectRef boss1_, boss2_, boss3_;
    bool bossesKnown_ = false;
    NamedObject frame_{*this, "_PlayerControls"}, countdown_{*this, "TIMER_CAMERA"};
    Delay nextCheck_;
    StageEnd end_{*this, [this] { return isWon(); }};
    Delay downfall_{*this, [this] { end_.finish(); }};
};
