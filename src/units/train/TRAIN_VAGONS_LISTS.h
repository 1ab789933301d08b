#pragma once
// What the wagons of a train are drawn from. A name is gone when it has been drawn.
#include <string>
#include <vector>

#include "graph/holder.h"

class TRAIN_VAGONS_LISTS final : public LogicGraph {
public:
    std::vector<std::string> HEAD_VAGONS, TAIL_VAGONS;

    EXPOSE(HEAD_VAGONS, TAIL_VAGONS)
};
