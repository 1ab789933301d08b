#include "engine/picture/shore.h"

#include <algorithm>
#include <cmath>

// These follow the vertex shader of the terrain, between whose points the land is even.
namespace {
constexpr float kCell = 34;

float random(int x, int z) {
    const uint32_t n =
        (static_cast<uint32_t>(x) * 1597334677u ^ static_cast<uint32_t>(z) * 3812015801u) *
        1597334677u;
    return static_cast<float>((n ^ (n >> 15)) & 0xffffu) / 65535.f;
}

float smooth(float t) { return t * t * (3 - 2 * t); }

float smoothRandom(float x, float z) {
    const int column = static_cast<int>(std::floor(x)), row = static_cast<int>(std::floor(z));
    const float aside = smooth(x - std::floor(x)), ahead = smooth(z - std::floor(z));
    return std::lerp(std::lerp(random(column, row), random(column + 1, row), aside),
                     std::lerp(random(column, row + 1), random(column + 1, row + 1), aside), ahead);
}
}  // namespace

float shoreDrop(const ShapeInstance& land, float x, float z) {
    const float shore = land.taper * 100;
    if (shore <= 0) return 0;
    const float inside = std::min(land.scale.x / 2 - std::abs(x - land.position.x),
                                  land.scale.z / 2 - std::abs(z - land.position.z));
    const float border = inside / shore - smoothRandom(x / kCell * 0.37f, z / kCell * 0.37f) * 0.9f;
    return (1 - smooth(std::clamp(border / 0.6f, 0.f, 1.f))) * shore * 0.35f;
}
