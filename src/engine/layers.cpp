#include "engine/layers.h"

#include <charconv>

#include "engine/asset_values.h"

static int checked(const std::string& place, int layer) {
    if (layer >= 0 && layer < 32) return layer;
    throw DataError(place + ": layers are the numbers 0 to 31");
}

static uint32_t maskIn(const std::string& place, const Data& list) {
    uint32_t mask = 0;
    for (const int layer : valueOf<std::vector<int>>(place, list))
        mask |= uint32_t{1} << checked(place, layer);
    return mask;
}

static std::vector<std::pair<int, int>> pairsIn(const std::string& place, const Data& table) {
    std::vector<std::pair<int, int>> pairs;
    for (const auto& [text, others] : table.fields) {
        const std::string where = place + ", " + inQuotes(text);
        int layer = -1;
        const char* end = text.data() + text.size();
        if (std::from_chars(text.data(), end, layer).ptr != end) layer = -1;
        for (const int other : valueOf<std::vector<int>>(where, others))
            pairs.emplace_back(checked(where, layer), checked(where, other));
    }
    return pairs;
}

Layers readLayers(const std::string& place, const Data& file) {
    if (!file.field("meets")) throw DataError(place + ": \"meets\" is missing");
    Layers layers;
    for (const auto& [key, data] : file.fields) {
        const std::string where = place + ", " + inQuotes(key);
        if (key == "meets")
            layers.meeting = pairsIn(where, data);
        else if (key == "flash")
            layers.flashing = maskIn(where, data);
        else if (key == "marks")
            layers.marks = maskIn(where, data);
        else if (key != "holds")
            throw DataError(where + ": unknown key; known: holds, meets, flash, marks");
    }
    return layers;
}
