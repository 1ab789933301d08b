// Straightens its object when it appears.
#include "graph/library.h"

namespace {
class RESET_rotation final : public LogicGraph {
public:
    RESET_rotation() {
        onStart([this] { setAngles(own(), {}); });
    }
};

const GraphType<RESET_rotation> type{"RESET_rotation"};
}  // namespace
