// While the finger is down, sparks fly where it points.
#include "engine/camera.h"
#include "engine/input.h"
#include "graph/library.h"

namespace {
class TEST_PARTEMIT final : public LogicGraph {
public:
    TEST_PARTEMIT() {
        onKeys([this] {
            if (input().wentDown(key::pointer)) spark();
            if (input().isHeld(key::pointer)) spark();
        });
    }

private:
    void spark() {
        const RayResult hit = pointerRay(*this, ownerOn<Camera>(camera_), 1, 1000);
        if (hit.object) emitOne(sparks_, hit.point, 1, 1);
    }

    NamedObject camera_{*this, "Main Camera"}, sparks_{*this, "impFX"};
};

const GraphType<TEST_PARTEMIT> type{"TEST_PARTEMIT"};
}  // namespace
