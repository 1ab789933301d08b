// Keeps its object straight, whatever turns it.
#include "graph/library.h"

namespace {
class set_rot_0 final : public LogicGraph {
public:
    set_rot_0() {
        onLateFrame([this] { setAngles(own(), {}); });
    }
};

const GraphType<set_rot_0> type{"set_rot_0"};
}  // namespace
