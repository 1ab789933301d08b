#pragma once
// What is told of a fault: who, where the scene's data has him, and when it was seen.
#include <map>
#include <string>

#include "engine/object.h"

using WatchedFaults = std::map<std::string, std::string>;  // and when

std::string during(float from, float seconds);
std::string originOf(const SceneObject& unit);  // while it still stands where it was put
