#pragma once
// What assets/layers.json tells of the layers: which of them meet, and how things on them look.
#include <cstdint>
#include <string>
#include <utility>
#include <vector>

struct Layers {
    std::vector<std::pair<int, int>> meeting;
    uint32_t flashing = 0, marks = 0;  // one bit for each layer; marks are no things of the world
};

Layers readLayers(const std::string& place, const struct Data& file);
