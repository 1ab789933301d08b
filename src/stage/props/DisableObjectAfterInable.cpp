// Switches its object off some time after each switching on, the first one excepted.
#include "graph/library.h"

namespace {
class DisableObjectAfterInable final : public LogicGraph {
public:
    float delay = 0;  // seconds

    EXPOSE(delay)

    DisableObjectAfterInable() {
        onObjectState([this] { countdown_.begin(delay); }, [this] { countdown_.stop(); }, {});
    }

private:
    Delay countdown_{*this, [this] { switchOff(own(), Depth::withDescendants); }};
};

const GraphType<DisableObjectAfterInable> type{"DisableObjectAfterInable"};
}  // namespace
