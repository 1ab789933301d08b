#pragma once
// What the parts of models take up, roughly: enough to tell what stands in what.
#include <array>

#include "engine/picture/frame.h"

// Not what one sees through, nor light, nor what is small.
bool isSolid(const ShapeInstance& shape);

bool mayTouch(const ShapeInstance& a, const ShapeInstance& b);  // from above

// Its middle and points around it, at half its height.
std::array<Vec3, 9> pointsIn(const ShapeInstance& solid);

// What a vertical line through the place passes of it; nothing where the top is below the bottom.
struct Span {
    float bottom = -1e9f, top = 1e9f;
};
Span cut(const ShapeInstance& solid, Vec3 place);
