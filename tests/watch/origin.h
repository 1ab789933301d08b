#pragma once
// Where the scene's data has a unit, for whoever looks for it there.
#include <string>

#include "engine/object.h"

std::string originOf(const SceneObject& unit);  // while it still stands where it was put
