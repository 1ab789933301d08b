#pragma once
// One small mission in its slot: what to do, how far it is, and what it costs to skip it.
#include <string>

#include "graph/holder.h"

class CHALANGE_BUTTON final : public LogicGraph {
public:
    std::string MISSION_TYPE;  // AA, AX, BB, BX, CC or CX
    int mission_index = 0;     // in the lists of that kind
    std::string MISSION_NAME;
    std::string taskGoal_TEXT;         // in the player's language
    float MISSION_PROGRESS = 0;        // 0 to 1
    float SAVED_MISSION_PROGRESS = 0;  // from earlier flights
    bool COMPLETED = false;
    NamedObject taskGoal{*this, "MISSION TASK"};
    NamedObject MISSION_PROGRESS_BAR{*this, "proggres"};
    NamedObject skipMenu{*this, "skipMenu"};
    ObjectRef skipPriceObj;
    ObjectList X;  // keep their width in the skip menu
    ObjectRef COMPLETED_obj;
    std::string completeSound;
};
