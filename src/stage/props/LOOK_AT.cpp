// Keeps its object facing the camera or another thing; it can also ride with the helicopter.
#include "graph/library.h"

namespace {
class LOOK_AT final : public LogicGraph {
public:
    LOOK_AT() {
        onPerFrame([this] {
            if (TARGET) face(own(), TARGET);
            if (LinkToPlayer && helicopter_) setPosition(own(), positionOf(helicopter_));
        });
    }

    NamedObject TARGET{*this, "GameCamera"};
    bool LinkToPlayer = false;

    EXPOSE(TARGET, LinkToPlayer)

private:
    NamedObject helicopter_{*this, "Helic"};
};

const GraphType<LOOK_AT> type{"LOOK_AT"};
}  // namespace
