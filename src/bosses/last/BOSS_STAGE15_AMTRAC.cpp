#include "bosses/last/BOSS_STAGE15_AMTRAC.h"

static const GraphType<BOSS_STAGE15_AMTRAC> type{"BOSS_STAGE15_AMTRAC"};

BOSS_STAGE15_AMTRAC::BOSS_STAGE15_AMTRAC() {
    onPerFrame([this] { drive_.moveForward(own(), speed); });
    onSignal("DEATH", [this] { blowUpNext(); });
}

void BOSS_STAGE15_AMTRAC::blowUpNext() {
    const auto piece = pieces_.next(TARGETS);
    if (!piece) return gone_.begin(DESTROY_DELAY);
    piece_ = *piece;
    explosion_.at(piece_, "_explosions", "d13_carier_death");
}
