#pragma once
// What each rank opens, by rank: pictures of the folder "UNLOCK_CONTENT", empty for nothing.
#include "graph/holder.h"

class UNLOCK_NEW_CONTENT final : public LogicGraph {
public:
    std::vector<std::string> STAGES, MISS, GUNS, HELICS;

    static void expose(Exposed<UNLOCK_NEW_CONTENT>& values) {
        values.all<&UNLOCK_NEW_CONTENT::STAGES, &UNLOCK_NEW_CONTENT::MISS,
                   &UNLOCK_NEW_CONTENT::GUNS, &UNLOCK_NEW_CONTENT::HELICS>();
    }
};
