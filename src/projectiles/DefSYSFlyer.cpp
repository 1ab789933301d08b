// One flare of a decoy cloud: flung up and ahead, to the left or to the right.
#include "graph/library.h"

namespace {
class DefSYSFlyer final : public LogicGraph {
public:
    DefSYSFlyer() {
        onStart([this] { fling(); });
    }

private:
    void fling() {
        const float heading = world().random.between(1, 2) == 1 ? 36 : 324;
        const Vec3 angles = anglesOf(own());
        setAngles(own(), {angles.x, heading, angles.z});
        push(own(), {0, 50, 100});
        destroy(own(), 10);
    }
};

const GraphType<DefSYSFlyer> type{"DefSYSFlyer"};
}  // namespace
