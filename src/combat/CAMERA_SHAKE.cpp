// Shakes the picture once, as a part of a big explosion.
#include "graph/library.h"

namespace {
class CAMERA_SHAKE final : public LogicGraph {
public:
    CAMERA_SHAKE() {
        onStart([this] { shaking_.begin(camera_, CLIP); });
    }

    std::string CLIP = "SHAKE";  // how the camera moves

    static void expose(Exposed<CAMERA_SHAKE>& values) { values.all<&CAMERA_SHAKE::CLIP>(); }

private:
    NamedObject camera_{*this, "GameCamera"};
    ClipPlay shaking_{*this};
};

const GraphType<CAMERA_SHAKE> type{"CAMERA_SHAKE"};
}  // namespace
