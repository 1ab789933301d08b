#include "stage_interface/BoostSlots.h"

#include <algorithm>

#include "engine/assets.h"
#include "graph/library.h"
#include "player/equipped.h"

// The first helicopter opens one, the second two ...
static int placeIn(const std::vector<std::string>& helicopters, const std::string& helicopter) {
    const auto found = std::ranges::find(helicopters, helicopter);
    return found == helicopters.end() ? 0 : static_cast<int>(found - helicopters.begin()) + 1;
}

int BoostSlots::of(const std::string& helicopter, const Assets& assets) {
    return placeIn(assets.value<std::vector<std::string>>("STAGE/Camera3dGUI", "HELICOPTERS_LIST"),
                   helicopter);
}

void BoostSlots::open() {
    open_ = placeIn(display_.HELICOPTERS_LIST, equippedHelicopter(display_.world()));
    if (open_ > 0) walk_.begin(display_.BOOST_SLOTS);
}

void BoostSlots::openOrLock(ObjectRef slot) {
    if (walk_.index() < open_) return destroy(childNamed(slot, "LOCKED"));
    removeFirst(display_.BOOST_SLOTS, slot);
    destroy(childNamed(slot, "ACTIVE"));
}
