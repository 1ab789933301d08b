#pragma once
// The small missions of a stage: three at a time, with the rank that they lead to.
#include <string>
#include <vector>

#include "graph/holder.h"

class CHALANGES final : public LogicGraph {
public:
    using Texts = std::vector<std::string>;

    ObjectList taskSlots;   // each holds its mission's button, or the mark of a finished one
    Texts STAGEMIS_ACTIVE;  // one a slot
    Texts STAGEMIS_DONE;
    std::string S_M_ACTIVE_VALUE;  // the active ones as they are stored
    std::string ResourcePath;      // where the button being made comes from
    bool IN_MAIN_MENU = false;
    NamedObject RANK_NUMBER{*this, "RANK_NUMBER"};
    ObjectList RankSlots;       // a mark for every point toward the next rank
    ObjectList STAGES_BUTTONS;  // told when the rank is shown
    std::string STAGE_MISSIONS = "STAGE 1";
    ObjectRef MISSIONS_LIST;                   // all missions of the stage
    std::string MISSION_NUMBER, MISSION_TYPE;  // of the button being made
};
