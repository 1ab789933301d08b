// Removes its object some time after its first frame.
#include "graph/library.h"

namespace {
class DestroyDelayed final : public LogicGraph {
public:
    float DestroyDelay = 0;  // seconds

    static void expose(Exposed<DestroyDelayed>& values) {
        values.all<&DestroyDelayed::DestroyDelay>();
    }

    DestroyDelayed() {
        onStart([this] { destroy(own(), DestroyDelay); });
    }
};

const GraphType<DestroyDelayed> type{"DestroyDelayed"};
}  // namespace
