#pragma once
// A shell that becomes something else on its way: after a while another template takes its place.
#include "graph/holder.h"
#include "graph/steps.h"

class SPAWNandDISTROYonDELAY final : public LogicGraph {
public:
    SPAWNandDISTROYonDELAY();

    float DELAY = 0;  // seconds; read once, at the start
    std::string RESOURCE_PATH, PREFAB_NAME;
    bool PARENT_TO_CAMERA = true;  // what takes its place moves along with the player's frame

    EXPOSE(DELAY, RESOURCE_PATH, PREFAB_NAME, PARENT_TO_CAMERA)

private:
    void waitToChange();
    void change();

    NamedObject frame_{*this, "_PlayerControls"};
    ObjectRef body_;
    Delay flight_{*this, [this] { change(); }};
};
