#include "engine/math.h"

#include <algorithm>

static float turned(float degrees) {  // into 0 to 360
    degrees = std::fmod(degrees, 360.f);
    if (degrees < 0) degrees += 360;
    return degrees >= 360 ? 0 : degrees;
}

Quat normalized(Quat q) {
    const float l = std::sqrt(q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w);
    if (l < 1e-12f) return {};
    return {q.x / l, q.y / l, q.z / l, q.w / l};
}

Quat rotation(Vec3 axis, float degrees) {
    const Vec3 a = normalized(axis) * std::sin(degrees * kDegree / 2);
    return {a.x, a.y, a.z, std::cos(degrees * kDegree / 2)};
}

Quat rotation(Vec3 d) {
    const Vec3 h = d * (kDegree / 2);
    const float sx = std::sin(h.x), cx = std::cos(h.x), sy = std::sin(h.y), cy = std::cos(h.y),
                sz = std::sin(h.z), cz = std::cos(h.z);
    return {cy * sx * cz + sy * cx * sz, sy * cx * cz - cy * sx * sz, cy * cx * sz - sy * sx * cz,
            cy * cx * cz + sy * sx * sz};
}

Vec3 angles(Quat q) {
    const float sinX = std::clamp(2 * (q.w * q.x - q.y * q.z), -1.f, 1.f);
    float x, y, z;
    if (std::abs(sinX) > 0.99999f) {  // straight up or down: all of the turn counts as y
        x = std::copysign(90.f, sinX);
        y = std::atan2(-2 * (q.x * q.z - q.w * q.y), 1 - 2 * (q.y * q.y + q.z * q.z)) / kDegree;
        z = 0;
    } else {
        x = std::asin(sinX) / kDegree;
        y = std::atan2(2 * (q.x * q.z + q.w * q.y), 1 - 2 * (q.x * q.x + q.y * q.y)) / kDegree;
        z = std::atan2(2 * (q.x * q.y + q.w * q.z), 1 - 2 * (q.x * q.x + q.z * q.z)) / kDegree;
    }
    return {turned(x), turned(y), turned(z)};
}

Quat looking(Vec3 direction, Vec3 up) {
    const Vec3 z = normalized(direction);
    if (z == Vec3{}) return {};
    Vec3 x = normalized(cross(up, z));
    if (x == Vec3{}) x = std::abs(z.y) > 0.5f ? Vec3{1, 0, 0} : Vec3{0, 1, 0};
    const Vec3 y = cross(z, x);
    // From the three axes to a quaternion, by the largest of its parts.
    const float trace = x.x + y.y + z.z;
    Quat q;
    if (trace > 0) {
        const float s = std::sqrt(trace + 1) * 2;
        q = {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    } else if (x.x > y.y && x.x > z.z) {
        const float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        q = {s / 4, (y.x + x.y) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    } else if (y.y > z.z) {
        const float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        q = {(y.x + x.y) / s, s / 4, (z.y + y.z) / s, (z.x - x.z) / s};
    } else {
        const float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
        q = {(z.x + x.z) / s, (z.y + y.z) / s, s / 4, (x.y - y.x) / s};
    }
    return normalized(q);
}

Quat slerp(Quat a, Quat b, float t) {
    float cosine = a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w;
    if (cosine < 0) {
        b = {-b.x, -b.y, -b.z, -b.w};
        cosine = -cosine;
    }
    float wa = 1 - t, wb = t;
    if (cosine < 0.9995f) {
        const float angle = std::acos(cosine), s = std::sin(angle);
        wa = std::sin((1 - t) * angle) / s;
        wb = std::sin(t * angle) / s;
    }
    return normalized(
        Quat{a.x * wa + b.x * wb, a.y * wa + b.y * wb, a.z * wa + b.z * wb, a.w * wa + b.w * wb});
}
