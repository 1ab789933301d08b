#include "results/StageBehind.h"

#include "core/SlowMotion.h"
#include "graph/library.h"
#include "player/PlayerControls.h"

void StageBehind::disarm() {
    results_.world().clock.set(1);
    SlowMotion::endAll(results_.world());
    switchComponent(interface_, "INGAME_GUI_PREPARE_Component", false);
    write(results_.master(), &PlayerControls::BLOCK_DAMAGE, true);
}

void StageBehind::hide() {
    switchComponent(results_.master(), "PlayerControls_Component", false);
    switchComponent(results_.master(), "_Scrolling_Component", false);
    switchOff(
        ObjectList{camera_, interface_, units_, environment_, system_, carrier_, geometry_, train_},
        Depth::withDescendants);
    switchOff(frame_);  // with the boosts that still work there
}
