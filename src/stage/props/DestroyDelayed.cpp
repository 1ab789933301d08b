// Removes its object some time after its first frame.
#include "graph/library.h"

namespace {
class DestroyDelayed final : public LogicGraph {
public:
    float DestroyDelay = 0;  // seconds

    EXPOSE(DestroyDelay)

    DestroyDelayed() {
        onStart([this] { destroy(own(), DestroyDelay); });
    }
};

const GraphType<DestroyDelayed> type{"DestroyDelayed"};
}  // namespace
