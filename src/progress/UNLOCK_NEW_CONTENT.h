#pragma once
// What each rank opens, by rank: pictures of the folder "UNLOCK_CONTENT", empty for nothing.
#include "graph/holder.h"

class UNLOCK_NEW_CONTENT final : public LogicGraph {
public:
    std::vector<std::string> STAGES, MISS, GUNS, HELICS;

    EXPOSE(STAGES, MISS, GUNS, HELICS)
};
