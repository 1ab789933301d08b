#pragma once
// The badges of the menu: something new has come since the player last looked at the stages, or at
// the weapons.
#include "graph/holder.h"

class new_content_available final : public LogicGraph {
public:
    new_content_available();

    ObjectList new_stage_av, new_ammo_av;  // badges; each adds itself

    EXPOSE(new_ammo_av, new_stage_av)
};
