#pragma once
// A boss that needs room: the camera goes back, and with it the wall behind the play area.
#include "graph/library.h"

class Arena {
public:
    Arena(LogicGraph& graph, Action open);  // 7 seconds later

    void begin();

private:
    NamedObject camera_, wall_;
    Interpolate<Vec3> cameraWay_, wallWay_;
};
