#include "boosts/BOOST_HEAL.h"

#include <algorithm>

#include "graph/library.h"
#include "player/PlayerControls.h"

static const GraphType<BOOST_HEAL> type{"BOOST_HEAL"};

BOOST_HEAL::BOOST_HEAL() {
    onStart([this] { heal(); });
}

void BOOST_HEAL::heal() {
    const int health = entry(*this, UPGRADE_DATA, world().preferences().integer("HEAL"));
    if (auto* player = graphOn<PlayerControls>(master()))
        player->PlayerHealth = std::clamp(wrapAdd(player->PlayerHealth, health), 0,
                                          std::max(player->DEFAULT_HEALTH, 0));
    sendSignal(*this, "HEAL", master());
    destroy(own(), DESTROY_DELAY);
}
