// Changes how far the player's frame stays behind what it follows, from its start on.
#include "graph/library.h"
#include "stage/_Scrolling.h"

namespace {
class KeepsBehind final : public LogicGraph {
public:
    KeepsBehind() {
        onStart([this] { write(master(), &Scrolling::CAMERA_Z_OFFSET, DISTANCE); });
    }

    float DISTANCE = 0;

    EXPOSE(DISTANCE)
};

const GraphType<KeepsBehind> type{"KeepsBehind"};
}  // namespace
