// Removes its object on screens that are narrower than high.
#include "engine/device.h"
#include "engine/variables.h"
#include "engine/world.h"

namespace {
class DestroyOnHeight final : public Component {
    void start() override {
        const Device& device = world().device();
        if (device.width < device.height) world().destroy(object());
    }
};

const PlainComponent<DestroyOnHeight> type{"DestroyOnHeight"};
}  // namespace
