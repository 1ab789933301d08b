#pragma once
// A card on the strip of stages, named by its number: picture, briefing and how many missions are
// done, or the rank it asks for.
#include "graph/holder.h"
#include "graph/steps.h"

class STAGES_BUTTON final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true;
    STAGES_BUTTON();

    bool LOCKED = false;  // the player's rank is too low
    int NEED_RANK = 0;
    ObjectRef MISSIONSCOUNT;
    NamedObject Z_BREAFING{*this, "BREAFING"}, Z_BREAFING_TEXT{*this, "BREAFING"};

    EXPOSE(LOCKED, NEED_RANK, MISSIONSCOUNT, Z_BREAFING, Z_BREAFING_TEXT)

private:
    void prepare();
    void compareRank();
    void countMissions();
    void brief();

    NamedObject hub_{*this, "_GlobalDATA"};
    ObjectRef lock_, picture_;
    Delay briefingPause_{*this, [this] { brief(); }};
};
