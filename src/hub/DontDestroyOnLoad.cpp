// Keeps its object, with all below it, through every later change of scene.
#include "graph/library.h"

namespace {
class DontDestroyOnLoad final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true, countsSteps = true;

    DontDestroyOnLoad() {
        onLateStart([this] {
            if (guard("Don't Destroy On Load")) keepAcrossScenes(own());
        });
    }
};

const GraphType<DontDestroyOnLoad> type{"DontDestroyOnLoad"};
}  // namespace
