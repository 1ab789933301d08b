// What a window looks like while the game's own is much wider than high: where an object stands,
// and how much height a camera shows. In all others both are as the scene has put them.
#include <utility>

#include "engine/camera.h"
#include "engine/device.h"
#include "engine/world.h"

namespace {
class WidePlace final : public Component {
public:
    Vec3 position;
    float height = 0;  // of what a camera shows

    EXPOSE(position, height)

protected:
    void enable() override {
        wantUpdates(true);
        update();
    }
    void update() override {
        const Device& screen = world().device();
        const bool wide = screen.width * 100 > screen.height * 158;
        if (wide == std::exchange(isWide_, wide)) return;
        if (auto* camera = object().component<Camera>(); camera && height > 0)
            std::swap(camera->height, height);
        else
            object().setLocalPosition(std::exchange(position, object().localPosition()));
    }

private:
    bool isWide_ = false;  // the values above are then those of all other windows
};

const PlainComponent<WidePlace> type{"wide place"};
}  // namespace
