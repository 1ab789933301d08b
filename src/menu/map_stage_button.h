#pragma once
// A stage's marker on the map, named by its number: chosen, open or locked.
#include "graph/holder.h"
#include "graph/steps.h"

class map_stage_button final : public LogicGraph {
public:
    map_stage_button();

    ObjectRef z_selected, z_Unlocked, z_Locked;  // how it looks then
    ObjectRef z_STGAEBUTTON;                     // the stage's card on the strip

    EXPOSE(z_selected, z_Unlocked, z_Locked, z_STGAEBUTTON)

private:
    void chooseLook();
    void show(ObjectRef look);

    NamedObject profile_{*this, "_PlayerDATA"};
    Delay firstLook_;
};
