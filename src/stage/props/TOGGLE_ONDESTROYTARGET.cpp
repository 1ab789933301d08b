// Brings out hidden objects when the one it watches is destroyed.
#include "graph/library.h"

namespace {
class TOGGLE_ONDESTROYTARGET final : public LogicGraph {
public:
    WatchedObject TARGET{*this};
    ObjectList TOGGLE_OBJ;  // what appears

    EXPOSE(TARGET, TOGGLE_OBJ)

    TOGGLE_ONDESTROYTARGET() {
        onObjectState(TARGET, {}, {},
                      [this] { switchOn(ObjectList(TOGGLE_OBJ), Depth::withDescendants); });
    }
};

const GraphType<TOGGLE_ONDESTROYTARGET> type{"TOGGLE_ONDESTROYTARGET"};
}  // namespace
