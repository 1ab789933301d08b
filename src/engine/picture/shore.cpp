/*
 * Works out how far land sinks toward its borders. The formula is written once: the macro compiles
 * it for `shoreDrop` and also turns it into text for the shader, so a change reaches both. `mix`
 * and `smoothstep` are built into GLSL, so only C++ gets them here.
 */
#include "engine/picture/shore.h"

#include <algorithm>
#include <cmath>

// Compiles code and keeps its text for shaders, so it has only words that both languages know.
#define HERE_AND_IN_SHADERS(text, ...) \
    namespace {                        \
    __VA_ARGS__                        \
    }                                  \
    const char* const text = #__VA_ARGS__;

namespace {
using std::floor;
using uint = uint32_t;

float mix(float from, float to, float t) { return std::lerp(from, to, t); }

float smoothstep(float low, float high, float x) {
    const float t = std::clamp((x - low) / (high - low), 0.f, 1.f);
    return t * t * (3 - 2 * t);
}
}  // namespace

HERE_AND_IN_SHADERS(
    kShoreFormula,

    float random(int x, int z) {
        // Negative cells wrap around as unsigned numbers, which both languages define.
        uint n = (uint(x) * 1597334677u ^ uint(z) * 3812015801u) * 1597334677u;
        return float((n ^ (n >> 15)) & 0xffffu) / 65535.0f;
    }

    float eased(float t) { return t * t * (3.0f - 2.0f * t); }

    float smoothRandom(float x, float z) {
        // `floor` comes first, as a bare cast would put -0.5 into cell 0 instead of -1.
        int column = int(floor(x));
        int row = int(floor(z));
        float aside = eased(x - floor(x));
        float ahead = eased(z - floor(z));
        return mix(mix(random(column, row), random(column + 1, row), aside),
                   mix(random(column, row + 1), random(column + 1, row + 1), aside), ahead);
    }

    // From 0 on land to 1 in the water. `inside`: how far the land's border is away.
    float shoreWetness(float inside, float width, float column, float row) {
        // With a width of 100, 75 inside and a random 0.5, the border is 0.3 and the wetness 0.5,
        // which makes a depth of 17.5.
        float border = inside / width - smoothRandom(column * 0.37f, row * 0.37f) * 0.9f;
        return 1.0f - smoothstep(0.0f, 0.6f, border);
    }

    float shoreDepth(float wetness, float width) { return wetness * width * 0.35f; })

float shoreWidth(const ShapeInstance& land) { return land.taper * 100; }

float shoreDrop(const ShapeInstance& land, float x, float z) {
    const float width = shoreWidth(land);
    // The formula divides by the width.
    if (width <= 0) return 0;
    // The nearest border counts; outside the land this is negative.
    const float inside = std::min(land.scale.x / 2 - std::abs(x - land.position.x),
                                  land.scale.z / 2 - std::abs(z - land.position.z));
    return shoreDepth(shoreWetness(inside, width, x / kTerrainCell, z / kTerrainCell), width);
}
