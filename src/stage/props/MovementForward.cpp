// Drives its object straight ahead, equally fast at any frame rate.
#include "graph/library.h"

namespace {
class MovementForward final : public LogicGraph {
public:
    MovementForward() {
        onPerFrame([this] { mover_.moveForward(own(), SPEED); });
    }

    float SPEED = 0;  // units per second

    static void expose(Exposed<MovementForward>& values) { values.all<&MovementForward::SPEED>(); }

private:
    Mover mover_{*this};
};

const GraphType<MovementForward> type{"MovementForward"};
}  // namespace
