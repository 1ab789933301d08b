#include "engine/picture/view.h"

#include <algorithm>
#include <array>

namespace {
constexpr float kShadowReach = 1000;  // how far from the camera shadows are drawn

// Rows of a turn followed by a projection along them.
Matrix rows(Vec3 x, Vec3 y, Vec3 z) {
    return {{x.x, y.x, z.x, 0, x.y, y.y, z.y, 0, x.z, y.z, z.z, 0, 0, 0, 0, 1}};
}

void put(float (&to)[4], Vec3 v, float w) { std::ranges::copy(std::array{v.x, v.y, v.z, w}, to); }
void put(float (&to)[4], Colour c) { put(to, {c.r, c.g, c.b}, c.a); }
}  // namespace

Matrix operator*(const Matrix& a, const Matrix& b) {
    Matrix product;
    for (int column = 0; column < 4; ++column)
        for (int row = 0; row < 4; ++row)
            for (int k = 0; k < 4; ++k)
                product.at[column * 4 + row] += a.at[k * 4 + row] * b.at[column * 4 + k];
    return product;
}

// The interface keeps its light, wherever the player flies.
static const Daylight kInterfaceLight;

View::View(const CameraView& c, const Daylight& outside, double seconds, float aspect,
           int shadowPoints)
    : camera(c),
      right_(c.rotation * Vec3{1, 0, 0}),
      up_(c.rotation * Vec3{0, 1, 0}),
      forward_(c.rotation * Vec3{0, 0, 1}),
      sun_(normalized(outside.towardSun)) {
    const Daylight& daylight = flat() ? kInterfaceLight : outside;
    const float n = c.nearest, f = c.farthest;
    Matrix projection;
    if (flat()) {
        tallness_ = c.flatHeight / 2;
        width_ = tallness_ * aspect;
        projection = {{1 / width_, 0, 0, 0, 0, 1 / tallness_, 0, 0, 0, 0, 2 / (f - n), 0, 0, 0,
                       -(f + n) / (f - n), 1}};
        // Interface parts are lit from over the viewer's left shoulder.
        sun_ = normalized(up_ * 0.55f - right_ * 0.35f - forward_);
    } else {
        tallness_ = std::tan(c.fieldOfView * kDegree / 2);
        width_ = tallness_ * aspect;
        slantTall_ = std::sqrt(1 + tallness_ * tallness_);
        slantWidth_ = std::sqrt(1 + width_ * width_);
        projection = {{1 / width_, 0, 0, 0, 0, 1 / tallness_, 0, 0, 0, 0, (f + n) / (f - n), 1, 0,
                       0, -2 * f * n / (f - n), 0}};
    }
    numbers.toClip = projection * rows(right_, up_, forward_);
    put(numbers.towardSun, sun_, c.shadows ? 1.f : 0.f);
    put(numbers.sun, daylight.sun);
    put(numbers.sky, daylight.sky);
    put(numbers.ground, daylight.ground);
    put(numbers.haze, daylight.haze);
    numbers.hazeRange[0] = flat() ? 1e9f : daylight.hazeBegins;
    numbers.hazeRange[1] = 1 / std::max(1.f, daylight.hazeFull - daylight.hazeBegins);
    numbers.hazeRange[2] = static_cast<float>(std::fmod(seconds, 3600.0));
    numbers.hazeRange[3] = flat() ? 1.f : 0.f;
    put(numbers.forward, forward_, 0);
    if (c.shadows) setShadow(aspect, shadowPoints);
}

// A box of light around the near part of the picture. It moves in whole shadow points, or the
// edges of all shadows would crawl.
void View::setShadow(float aspect, int shadowPoints) {
    const float reach = std::min(kShadowReach, camera.farthest);
    const float halfWidth = tallness_ * aspect * reach, halfTall = tallness_ * reach;
    // The smallest ball around the tip and the far side of the picture's pyramid.
    const float side2 = halfWidth * halfWidth + halfTall * halfTall;
    const float middle = std::min((reach * reach + side2) / (2 * reach), reach);
    shadowRadius_ = std::max(middle, std::sqrt(side2 + (reach - middle) * (reach - middle)));
    const Vec3 x =
        normalized(cross(std::abs(sun_.y) > 0.99f ? Vec3{0, 0, 1} : Vec3{0, 1, 0}, sun_));
    const Vec3 y = cross(sun_, x);
    const float point = 2 * shadowRadius_ / static_cast<float>(shadowPoints);
    shadowMiddle_ = forward_ * middle;
    const auto snap = [&](Vec3 axis) {
        const Vec3 p = camera.position, m = shadowMiddle_;
        const double along = double(axis.x) * (double(p.x) + double(m.x)) +
                             double(axis.y) * (double(p.y) + double(m.y)) +
                             double(axis.z) * (double(p.z) + double(m.z));
        shadowMiddle_ -= axis * static_cast<float>(along - std::floor(along / point) * point);
    };
    snap(x);
    snap(y);
    const float r = 1 / shadowRadius_;
    Matrix light = rows(x * r, y * r, sun_ * -r);
    light.at[12] = -dot(x, shadowMiddle_) * r;
    light.at[13] = -dot(y, shadowMiddle_) * r;
    light.at[14] = dot(sun_, shadowMiddle_) * r;
    numbers.toShadow = light;
    numbers.forward[3] = point;
}

bool View::sees(Vec3 place, float radius) const {
    const float z = dot(place, forward_);
    if (z < camera.nearest - radius || z > camera.farthest + radius) return false;
    const float x = std::abs(dot(place, right_)), y = std::abs(dot(place, up_));
    if (flat()) return x <= width_ + radius && y <= tallness_ + radius;
    return x <= z * width_ + radius * slantWidth_ && y <= z * tallness_ + radius * slantTall_;
}

bool View::mayShadow(Vec3 place, float radius) const {
    if (shadowRadius_ <= 0) return false;
    const Vec3 from = place - shadowMiddle_;
    const float along = dot(from, sun_), reach = shadowRadius_ + radius;
    return std::abs(along) < reach && dot(from, from) - along * along < reach * reach;
}
