#pragma once
// How the land slopes into the water at its edges: as the picture draws it, for what grows there.
#include "engine/picture/frame.h"

// How far the land's surface lies below its level at that place; 0 all over a land without a shore.
float shoreDrop(const ShapeInstance& land, float x, float z);
