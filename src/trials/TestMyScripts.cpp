// A cube turns red under the pointer; a press turns it by a quarter.
#include "engine/camera.h"
#include "engine/input.h"
#include "graph/library.h"

namespace {
class TestMyScripts final : public LogicGraph {
public:
    TestMyScripts() {
        onPerFrame([this] { point(); });
    }

private:
    void point() {
        const auto cameras = Camera::allOn(world());
        const bool over =
            cube_ && !cameras.empty() && pointerRay(*this, cameras.front(), ~0u).object == cube_;
        if (over) setMaterialColor({cube_}, {1, 0, 0, 1});
        if (!over && over_) setMaterialColor({cube_}, {1, 1, 1, 1});
        if (over && input().wentDown(key::pointer)) turn_.begin(cube_, 90, {0, 1, 0}, 1);
        over_ = over;
    }

    bool over_ = false;
    NamedObject cube_{*this, "Cube"};
    Rotate turn_{*this};
};

const GraphType<TestMyScripts> type{"TestMyScripts"};
}  // namespace
