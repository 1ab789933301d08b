#pragma once
// A stage's marker on the map, named by its number: chosen, open or locked.
#include "graph/holder.h"
#include "graph/steps.h"

class map_stage_button final : public LogicGraph {
public:
    map_stage_button();

    ObjectRef z_selected, z_Unlocked, z_Locked;  // how it looks then
    ObjectRef z_STGAEBUTTON;                     // the stage's card on the strip

    static void expose(Exposed<map_stage_button>& values) {
        values.all<&map_stage_button::z_selected, &map_stage_button::z_Unlocked,
                   &map_stage_button::z_Locked, &map_stage_button::z_STGAEBUTTON>();
    }

private:
    void refresh();
    void show(ObjectRef look);

    NamedObject profile_{*this, "_PlayerDATA"};
    Delay firstLook_;
};
