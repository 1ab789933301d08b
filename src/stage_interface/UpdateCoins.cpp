#include "stage_interface/UpdateCoins.h"

#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const PlainComponent<UpdateCoins> type{"UpdateCoins"};

void UpdateCoins::start() { profile_ = world().find("_PlayerDATA"); }

void UpdateCoins::update() {
    if (const auto* profile = graphOn<PlayerDATA>(profile_))
        write(label, &Label::text, "@" + toText(profile->PlayerMoney));
}
