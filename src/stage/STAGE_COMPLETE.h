#pragma once
// Wins the stage as soon as it is switched on, and forgets where the player died in it. The flag of
// the same name follows with the results: until then missions count what the victory brings.
#include "core/StageOutcome.h"
#include "graph/holder.h"

class STAGE_COMPLETE final : public LogicGraph {
public:
    STAGE_COMPLETE();

private:
    void mark();

    NamedObject profile_{*this, "_PlayerDATA"};
    StageOutcome outcome_{*this};
};
