#include "store/PlayerMoney.h"

#include "core/Purse.h"
#include "engine/visuals/widgets.h"
#include "engine/world.h"
#include "graph/library.h"

static const PlainComponent<PlayerMoney> type{"PlayerMoney"};

namespace {
struct Registered {
    PlayerMoney* label = nullptr;
};
}  // namespace

void PlayerMoney::start() { world().shared<Registered>().label = this; }
void PlayerMoney::destroyed() { world().shared<Registered>().label = nullptr; }

void PlayerMoney::UpdateMoney(World& world, int coins) {
    if (const PlayerMoney* shown = world.shared<Registered>().label)
        write(shown->label, &Label::text, coinText(coins));
}
