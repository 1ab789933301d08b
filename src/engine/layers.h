#pragma once
#include <string>
#include <utility>
#include <vector>

// Pairs of physics layers that meet, from layers.json in the assets folder.
std::vector<std::pair<int, int>> meetingLayers(const std::string& assets);
