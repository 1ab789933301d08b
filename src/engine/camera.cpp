#include "engine/camera.h"

#include <algorithm>

#include "engine/device.h"
#include "engine/world.h"

namespace {
const PlainComponent<Camera> type{"Camera"};

struct CamerasOn {
    std::vector<Camera*> all;
};

struct Frame {  // the camera's part of the picture, in pixels
    float x, y, width, height;
};

Frame frameOf(const Camera& camera) {
    const Device& device = camera.world().device();
    const float w = static_cast<float>(device.width), h = static_cast<float>(device.height);
    return {camera.viewport.x * w, camera.viewport.y * h, std::max(1.f, camera.viewport.width * w),
            std::max(1.f, camera.viewport.height * h)};
}

}  // namespace

void Camera::enable() { world().shared<CamerasOn>().all.push_back(this); }
void Camera::disable() { std::erase(world().shared<CamerasOn>().all, this); }

std::vector<Camera*> Camera::allOn(World& world) {
    std::vector<Camera*> cameras = world.shared<CamerasOn>().all;
    std::stable_sort(cameras.begin(), cameras.end(),
                     [](const Camera* a, const Camera* b) { return a->order < b->order; });
    return cameras;
}

Vec3 Camera::toPixels(Vec3 point) const {
    const Vec3 local = inverse(object().rotation()) * (point - object().position());
    const Frame frame = frameOf(*this);
    const float half = height > 0 ? halfSize().y : std::max(0.0001f, local.z) * halfSize().y;
    const float scale = frame.height / 2 / half;
    return {frame.x + frame.width / 2 + local.x * scale,
            frame.y + frame.height / 2 + local.y * scale, local.z};
}

Camera::Ray Camera::through(Vec2 pixel) const {
    const Frame frame = frameOf(*this);
    const float x = (pixel.x - frame.x - frame.width / 2) / (frame.height / 2);
    const float y = (pixel.y - frame.y - frame.height / 2) / (frame.height / 2);
    const Quat turn = object().rotation();
    const float half = halfSize().y;
    if (height > 0)
        return {object().position() + turn * Vec3{x * half, y * half, 0}, turn * Vec3{0, 0, 1}};
    return {object().position(), normalized(turn * Vec3{x * half, y * half, 1})};
}

Vec2 Camera::halfSize() const {
    const Frame frame = frameOf(*this);
    const float aspect = frame.width / frame.height;
    float half = std::tan(fieldOfView * kDegree / 2);
    if (height > 0) half = std::max(height, width / aspect) / 2;
    return {half * aspect, half};
}

bool Camera::sees(Vec3 centre, float radius) const {
    const Vec3 local = inverse(object().rotation()) * (centre - object().position());
    if (local.z < -radius) return false;
    const Vec2 half = halfSize();
    if (height > 0)
        return std::abs(local.x) < half.x + radius && std::abs(local.y) < half.y + radius;
    // The ball is widened for the slant of the picture's sides.
    const auto inside = [&](float across, float side) {
        return std::abs(across) < local.z * side + radius * std::sqrt(1 + side * side);
    };
    return inside(local.x, half.x) && inside(local.y, half.y);
}
