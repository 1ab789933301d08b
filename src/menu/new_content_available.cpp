#include "menu/new_content_available.h"

#include "graph/library.h"

static const GraphType<new_content_available> type{"new_content_available"};

new_content_available::new_content_available() {
    onLateStart([this] { sendSignal(*this, "CNC"); });
    onSignal("CNC", [this] {
        const Preferences& kept = world().preferences();
        switchObjects(new_stage_av, kept.flag("NEWSTAGE"), Depth::withDescendants);
        switchObjects(new_ammo_av, kept.flag("NEWAMMO"), Depth::withDescendants);
    });
}
