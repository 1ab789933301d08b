#pragma once
// Marks the stage as won as soon as it is switched on, and forgets where the player died in it.
#include "graph/holder.h"

class STAGE_COMPLETE final : public LogicGraph {
public:
    STAGE_COMPLETE();

private:
    void mark();

    NamedObject profile_{*this, "_PlayerDATA"};
};
