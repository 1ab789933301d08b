// Asks for a smooth picture: 60 frames a second.
#include "engine/device.h"
#include "engine/variables.h"
#include "engine/world.h"

namespace {
class example final : public Component {
    void wake() override { world().device().targetFrameRate = 60; }
};

const PlainComponent<example> type{"example"};
}  // namespace
