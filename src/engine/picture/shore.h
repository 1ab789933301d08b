#pragma once
// How the land slopes into the water at its edges. The picture draws it and scenery keeps out of
// the water by the same formula.
#include "engine/picture/frame.h"

inline constexpr float kTerrainCell = 34;  // from point to point; between them the land is even

// For the terrain's shader: `random`, `smoothRandom`, `shoreWetness` and `shoreDepth`.
extern const char* const kShoreFormula;

float shoreWidth(const ShapeInstance& land);  // 0: the land has no shore

// How far the land's surface lies below its level at that place.
float shoreDrop(const ShapeInstance& land, float x, float z);
