#pragma once
// Shows the loading ring for as long as another object is on.
#include "graph/holder.h"

class loadingRing_CONTROLLER final : public LogicGraph {
public:
    loadingRing_CONTROLLER();

    WatchedObject CHECKED_OBJ{*this};

    EXPOSE(CHECKED_OBJ)

private:
    ObjectRef ring_;
};
