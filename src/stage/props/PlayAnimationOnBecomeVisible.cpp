// Lets its object move once another one comes into the picture, or is gone before anybody has seen
// it: else what waits for it would never come.
#include "graph/library.h"

namespace {
class PlayAnimationOnBecomeVisible final : public LogicGraph {
public:
    PlayAnimationOnBecomeVisible() {
        const Action move = [this] { switchComponent(own(), "Animation", true); };
        onVisible(CHECKED, move);
        onObjectState(CHECKED, {}, {}, move);
    }

    WatchedObject CHECKED{*this};

    EXPOSE(CHECKED)
};

const GraphType<PlayAnimationOnBecomeVisible> type{"PlayAnimationOnBecomeVisible"};
}  // namespace
