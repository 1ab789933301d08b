#include "stage_interface/loadingRing_CONTROLLER.h"

#include "graph/library.h"

static const GraphType<loadingRing_CONTROLLER> type{"loadingRing_CONTROLLER"};

loadingRing_CONTROLLER::loadingRing_CONTROLLER() {
    onObjectState(
        CHECKED_OBJ,
        [this] {
            ring_ = spawnAt(*this, "", "loadingRing", {0, 99999, 0});
        },
        [this] { sendSignal(*this, "CLOSE", ring_); }, {});
}
