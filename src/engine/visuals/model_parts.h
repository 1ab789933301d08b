#pragma once
// The parts of a model: solids in flat colours. Each is one line of text:
//     box 40 20 60 at 0 10 0 turn 0 45 0 #b9a15c taper 0.2
// kind and size, then, where needed, place, angles, colour (with alpha: #rrggbbaa), how much
// narrower the top is, "glow 1" for what shines by itself, "sway 3" for what the wind moves by so
// much, "wet" for water or lava that no tank can stand on. Kinds: box, sphere, cylinder, cone,
// plane, ground, water, ribbon (a band of light along z that always shows its face).
#include <string>
#include <vector>

#include "engine/picture/frame.h"

struct ModelPart {
    ShapeKind kind = ShapeKind::box;
    Vec3 size{1, 1, 1}, place;
    Quat turn;
    Colour colour{0.7f, 0.7f, 0.7f, 1};
    float taper = 0, glow = 0, sway = 0;
    bool wet = false;
};

using ModelParts = std::vector<ModelPart>;

// A DataError says what is wrong with a line.
ModelPart readModelPart(std::string_view line);
ModelParts readModelParts(const std::vector<std::string>& lines);
