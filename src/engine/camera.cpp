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

float halfTangent(const Camera& camera) { return std::tan(camera.fieldOfView * 3.14159265f / 360); }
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
    const float half = height > 0 ? height / 2 : std::max(0.0001f, local.z) * halfTangent(*this);
    const float scale = frame.height / 2 / half;
    return {frame.x + frame.width / 2 + local.x * scale,
            frame.y + frame.height / 2 + local.y * scale, local.z};
}

Camera::Ray Camera::through(Vec2 pixel) const {
    const Frame frame = frameOf(*this);
    const float x = (pixel.x - frame.x - frame.width / 2) / (frame.height / 2);
    const float y = (pixel.y - frame.y - frame.height / 2) / (frame.height / 2);
    const Quat turn = object().rotation();
    if (height > 0)
        return {object().position() + turn * Vec3{x * height / 2, y * height / 2, 0},
                turn * Vec3{0, 0, 1}};
    const float half = halfTangent(*this);
    return {object().position(), normalized(turn * Vec3{x * half, y * half, 1})};
}
