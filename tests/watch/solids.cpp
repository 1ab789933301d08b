#include "watch/solids.h"

#include <algorithm>
#include <cmath>

bool isSolid(const ShapeInstance& shape) {
    constexpr float kSmall = 12;  // ropes, shots, wheels
    if (std::max({shape.scale.x, shape.scale.y, shape.scale.z}) < kSmall) return false;
    const bool light = shape.glow >= 0.9f && !shape.wet;
    return shape.kind <= ShapeKind::cone && shape.colour.a > 0.7f && !light;
}

bool mayTouch(const ShapeInstance& a, const ShapeInstance& b) {
    const float reach = (length(a.scale) + length(b.scale)) / 2;
    return std::abs(a.position.x - b.position.x) < reach &&
           std::abs(a.position.z - b.position.z) < reach;
}

std::array<Vec3, 9> pointsIn(const ShapeInstance& solid) {
    std::array<Vec3, 9> points;
    size_t i = 0;
    for (const float x : {-0.3f, 0.f, 0.3f})
        for (const float z : {-0.3f, 0.f, 0.3f})
            points[i++] = solid.position + solid.rotation * scaled(solid.scale, {x, 0, z});
    return points;
}

Span cut(const ShapeInstance& solid, Vec3 place) {
    constexpr float kWidths[] = {1, 0.76f, 0.88f, 0.5f};  // of a box that takes up as much
    const float width =
        kWidths[static_cast<int>(solid.kind)] * (1 - std::max(0.f, solid.taper) / 2) / 2;
    const Vec3 half = scaled(solid.scale, {width, 0.5f, width});
    const Quat back = inverse(solid.rotation);
    const Vec3 from = back * (place - solid.position), up = back * Vec3{0, 1, 0};
    Span span;
    for (const auto axis : {&Vec3::x, &Vec3::y, &Vec3::z}) {
        const float rise = std::abs(up.*axis) > 0.0001f ? up.*axis : 0.0001f;
        const float one = (-half.*axis - from.*axis) / rise, two = (half.*axis - from.*axis) / rise;
        span.bottom = std::max(span.bottom, std::min(one, two));
        span.top = std::min(span.top, std::max(one, two));
    }
    return {place.y + span.bottom, place.y + span.top};
}
