#include "engine/visuals/edge_sign.h"

#include <algorithm>
#include <cmath>

#include "engine/camera.h"
#include "engine/visuals/clearing.h"
#include "engine/world.h"

// Places in the picture count from its middle: its right upper corner is at 1, 1.
namespace {
const PlainComponent<EdgeSign> type{"edge sign"};
constexpr float kDisplay = 0.3f;  // taken by the display above

Vec2 inPicture(const Camera& camera, Vec3 place) {
    const Vec3 seen = camera.object().toLocal(place);
    const Vec2 half = camera.halfSize();
    const float far = std::max(seen.z, 1.f);
    return {seen.x / (far * half.x), seen.y / (far * half.y)};
}

struct Border {
    float side, above, below;

    Vec2 kept(Vec2 at) const {
        return {std::clamp(at.x, -side, side), std::clamp(at.y, -below, above)};
    }
    Vec2 nearest(Vec2 at) const {
        const float upward = at.y > 0 ? at.y / above : -at.y / below;
        if (std::abs(at.x) / side > upward) return kept({std::copysign(2.f, at.x), at.y});
        return kept({at.x, std::copysign(2.f, at.y)});
    }
};

// Along the border, as far as needed.
Vec2 beside(Vec2 spot, Vec2 room, Vec2 at, const Border& border) {
    if (std::abs(at.x - spot.x) >= room.x || std::abs(at.y - spot.y) >= room.y) return at;
    if (std::abs(at.x) < border.side)
        at.x = spot.x + (spot.x > 0 ? -room.x : room.x);
    else
        at.y = spot.y + (spot.y > 0 ? -room.y : room.y);
    return at;
}
}  // namespace

void EdgeSign::lateUpdate() {
    const std::vector<Camera*> cameras = Camera::allOn(world());
    const auto found = std::find_if(cameras.begin(), cameras.end(),
                                    [](const Camera* camera) { return camera->height <= 0; });
    if (found == cameras.end() || !object().parent()) return;
    const Camera& camera = **found;
    const Vec2 half = camera.halfSize();
    const float shorter = std::min(half.x, half.y);
    const Vec2 own{share * shorter / half.x, share * shorter / half.y};  // half its size
    const Border border{1 - 1.3f * own.x, 1 - kDisplay - own.y, 1 - 1.3f * own.y};
    Vec2 at = inPicture(camera, object().parent()->position());
    at = onSpot ? border.kept(at) : border.nearest(at);
    if (const Clearing* clearing = world().shared<SceneClearing>().now; clearing)
        at = beside(inPicture(camera, clearing->object().position()), {own.x * 2.6f, own.y * 2.6f},
                    at, border);
    const float far = size / (2 * share * shorter);
    object().setPosition(camera.object().toWorld({at.x * half.x * far, at.y * half.y * far, far}));
    object().setRotation(camera.object().rotation());
}
