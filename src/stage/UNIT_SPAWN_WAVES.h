#pragma once
// A place from which enemies come in waves, once something has asked for the first.
#include "combat/bosses.h"

class UNIT_SPAWN_WAVES final : public LogicGraph {
public:
    UNIT_SPAWN_WAVES();

    std::vector<std::string> WAVES_LIST;  // in "SPAWN_WAVES"
    bool CYCLE = true;                    // begins again after the last

    EXPOSE(WAVES_LIST, CYCLE)

private:
    WaveSequence waves_{*this, WAVES_LIST, CYCLE, 1};
};
