#pragma once
// Pairs of physics layers that meet, from assets/layers.json.
#include <string>
#include <utility>
#include <vector>

using LayerPairs = std::vector<std::pair<int, int>>;

LayerPairs readLayerPairs(const std::string& place, const struct Data& file);
