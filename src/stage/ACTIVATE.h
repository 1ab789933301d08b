#pragma once
// Keeps a laser asleep until the player sees it for the first time.
#include "graph/holder.h"

class ACTIVATE final : public LogicGraph {
public:
    ACTIVATE();
};
