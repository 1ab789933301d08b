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

    static void expose(Exposed<STAGES_BUTTON>& values) {
        values.all<&STAGES_BUTTON::LOCKED, &STAGES_BUTTON::NEED_RANK, &STAGES_BUTTON::MISSIONSCOUNT,
                   &STAGES_BUTTON::Z_BREAFING, &STAGES_BUTTON::Z_BREAFING_TEXT>();
    }

private:
    void prepare();
    void compareRank();
    void countMissions();
    void brief();

    NamedObject hub_{*this, "_GlobalDATA"};
    ObjectRef lock_, picture_;
    Delay briefingPause_{*this, [this] { brief(); }};
};
