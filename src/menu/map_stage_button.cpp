#include "menu/map_stage_button.h"

#include "core/_PlayerDATA.h"
#include "core/chosen_stage.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "menu/STAGES_BUTTON.h"

static const GraphType<map_stage_button> type{"map_stage_button"};

map_stage_button::map_stage_button() : firstLook_(*this, [this] { sendSignal(*this, "U"); }) {
    onStart([this] {
        for (const ObjectRef look : {z_selected, z_Unlocked})
            write(childNamed(look, "NUMBER"), &Label::text, nameOf(own()));
    });
    onLateStart([this] { firstLook_.begin(1); }, On::master);
    onSignal("U", [this] { chooseLook(); });
    onSignal("select", [this] { show(z_selected); });
    onSignal("lock", [this] { show(z_Locked); });
    onSignal("unlock", [this] { show(z_Unlocked); });
}

void map_stage_button::chooseLook() {
    if (!z_STGAEBUTTON) return destroy(own());  // a stage that the game doesn't have
    const int rank = read(profile_, &PlayerDATA::RANK_CURENT);
    if (rank < read(z_STGAEBUTTON, &STAGES_BUTTON::NEED_RANK)) return sendSignal(*this, "lock");
    const bool chosen = chosenStage(world().preferences()) == nameOf(own());
    sendSignal(*this, chosen ? "select" : "unlock");
}

void map_stage_button::show(ObjectRef look) {
    switchOn(look);
    for (const ObjectRef other : {z_selected, z_Unlocked, z_Locked})
        if (other != look) switchOff(other);
}
