#include "menu/new_content_available.h"

#include "graph/library.h"

static const GraphType<new_content_available> type{"new_content_available"};

new_content_available::new_content_available() {
    onLateStart([this] { sendSignal(*this, "CNC"); });
    onSignal("CNC", [this] {
        const auto show = [this](const ObjectList& badges, const char* news) {
            if (world().preferences().flag(news))
                switchOn(badges, Depth::withDescendants);
            else
                switchOff(badges, Depth::withDescendants);
        };
        show(new_stage_av, "NEWSTAGE");
        show(new_ammo_av, "NEWAMMO");
    });
}
