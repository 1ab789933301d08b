#include "stage_interface/UpdateCoins.h"

#include "core/Purse.h"
#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const PlainComponent<UpdateCoins> type{"UpdateCoins"};

void UpdateCoins::start() { profile_ = world().find("_PlayerDATA"); }

void UpdateCoins::update() {
    const auto* profile = graphOn<PlayerDATA>(profile_);
    // A 0 means nothing until the balance has been read.
    if (profile && (profile->PlayerMoney != 0 || profile->balanceLoaded()))
        write(label, &Label::text, coinText(profile->PlayerMoney));
}
