#pragma once
// How wide the picture of a stage is. Three cameras draw it, and all of them have the same angle.
#include "graph/graph.h"

class FieldOfView {
public:
    explicit FieldOfView(LogicGraph& graph)
        : camera_(graph, "GameCamera"),
          back_(graph, "3dGUICamera_Back"),
          front_(graph, "3dGUICamera_Front") {}

    float degrees() const;
    void set(float degrees) const;

private:
    NamedObject camera_, back_, front_;
};
