// Brings out hidden objects once all that it watches are destroyed, and lets another one move then:
// a ship sinks with the last of its guns.
#include "combat/bosses.h"

namespace {
class TOGGLE_ONDESTROYALL final : public LogicGraph {
public:
    TOGGLE_ONDESTROYALL() {
        onStart([this] { look(); });
    }

    ObjectList TARGETS;
    ObjectList TOGGLE_OBJ;  // what appears
    ObjectRef MOVES;        // its clip begins

    EXPOSE(TARGETS, TOGGLE_OBJ, MOVES)

private:
    void look() {
        if (!allGone(TARGETS)) return again_.begin(0.2f);
        switchOn(ObjectList(TOGGLE_OBJ), Depth::withDescendants);
        switchComponent(MOVES, "Animation", true);
    }

    Delay again_{*this, [this] { look(); }};
};

const GraphType<TOGGLE_ONDESTROYALL> type{"TOGGLE_ONDESTROYALL"};
}  // namespace
