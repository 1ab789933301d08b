#pragma once
// A poster for another game, which may come up after a stage.
#include "graph/holder.h"

class MD_comersial final : public LogicGraph {
public:
    ObjectRef CAMERA;
    NamedObject Z_OK{*this, "RESTORE"}, Z_CLOSE{*this, "RESTORE"};
    bool CHECK_BOOL = true;  // takes no taps
    bool MDPlakatClosed = false;
};
