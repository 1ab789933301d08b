// Makes sure that the hub is there, whichever scene the game starts in, and then goes.
#include "graph/library.h"

namespace {
class FB_activation final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true, countsSteps = true;

    FB_activation() {
        onStart([this] {
            bring("BackgroundForFul", {999999, 999999, -999999});  // out of every view
            bring("_GlobalDATA", {});
            destroy(own());
        });
    }

private:
    void bring(const char* name, Vec3 offset) {
        if (!findObject(*this, name))
            spawn(*this, "_Level components", name, master(), offset, name);
    }
};

const GraphType<FB_activation> type{"FB_activation"};
}  // namespace
