// Removes its object some time after it has touched the end of the stage's playing field.
#include "graph/library.h"

namespace {
class DestroyDelayed_OnZone final : public LogicGraph {
public:
    float delay = 4;  // seconds

    EXPOSE(delay)

    DestroyDelayed_OnZone() {
        onContact({.begins = [this](ObjectRef other) { touch(other); }});
    }

private:
    void touch(ObjectRef other) {
        if (!border_)
            world().log.runtime(Log::warning, "No \"DEACTIVATION_ZONE\" to end " + nameOf(own()));
        else if (other == border_)
            destroy(own(), delay);
    }

    NamedObject border_{*this, "DEACTIVATION_ZONE"};
};

const GraphType<DestroyDelayed_OnZone> type{"DestroyDelayed_OnZone"};
}  // namespace
