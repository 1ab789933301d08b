// Lets its object move once another one comes into the picture.
#include "graph/library.h"

namespace {
class PlayAnimationOnBecomeVisible final : public LogicGraph {
public:
    PlayAnimationOnBecomeVisible() {
        onVisible(CHECKED, [this] { switchComponent(own(), "Animation", true); });
    }

    WatchedObject CHECKED{*this};

    static void expose(Exposed<PlayAnimationOnBecomeVisible>& values) {
        values.all<&PlayAnimationOnBecomeVisible::CHECKED>();
    }
};

const GraphType<PlayAnimationOnBecomeVisible> type{"PlayAnimationOnBecomeVisible"};
}  // namespace
