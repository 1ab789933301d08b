#pragma once
// Marks the one object of a scene, "_GraphMaster", on which frames, keys and the like hang.
#include "engine/variables.h"

class GraphMaster : public Component {
public:
    bool useAsMaster = false;  // wins over an older object of that name

    static void expose(Exposed<GraphMaster>& values) { values.all<&GraphMaster::useAsMaster>(); }
};
