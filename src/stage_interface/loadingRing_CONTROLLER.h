#pragma once
// Shows the loading ring for as long as another object is on.
#include "graph/holder.h"

class loadingRing_CONTROLLER final : public LogicGraph {
public:
    loadingRing_CONTROLLER();

    WatchedObject CHECKED_OBJ{*this};

    static void expose(Exposed<loadingRing_CONTROLLER>& values) {
        values.all<&loadingRing_CONTROLLER::CHECKED_OBJ>();
    }

private:
    ObjectRef ring_;
};
