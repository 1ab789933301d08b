// Gives its object a heading by chance when it appears; a tilt stays.
#include "graph/library.h"

namespace {
class RANDOME_ROTATION final : public LogicGraph {
public:
    RANDOME_ROTATION() {
        onStart([this] {
            const Vec3 angles = anglesOf(own());
            setAngles(own(), {angles.x, world().random.between(0.f, 360.f), angles.z});
        });
    }
};

const GraphType<RANDOME_ROTATION> type{"RANDOME_ROTATION"};
}  // namespace
