#include "bosses/BossLogic.h"

// Shows another state of the scene once a boss is destroyed.
class is_boss_destroyed final : public LogicGraph {
public:
    is_boss_destroyed() {
        onStart([this] { look(); });
    }

    ObjectRef boss_to_check;
    ObjectRef state_1, state_2;  // shown while the boss lives, and after it

    EXPOSE(boss_to_check, state_1, state_2)

private:
    void look() {
        if (!read(boss_to_check, &BossLogic::BossDestroed)) return again_.begin(0.5f);
        switchOn(state_2, Depth::withDescendants);
        switchOff(state_1, Depth::withDescendants);
    }

    Delay again_{*this, [this] { look(); }};
};

static const GraphType<is_boss_destroyed> type{"is_boss_destroyed"};
