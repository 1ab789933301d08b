#include "engine/layers.h"

#include <charconv>

#include "engine/asset_values.h"

static int checked(const std::string& place, int layer) {
    if (layer >= 0 && layer < 32) return layer;
    throw DataError(place + ": layers are the numbers 0 to 31");
}

LayerPairs readLayerPairs(const std::string& place, const Data& file) {
    const Data* meets = file.field("meets");
    if (!meets) throw DataError(place + ": \"meets\" is missing");
    LayerPairs pairs;
    for (const auto& [text, others] : meets->fields) {
        const std::string where = place + ", \"meets\", " + inQuotes(text);
        int layer = -1;
        const char* end = text.data() + text.size();
        if (std::from_chars(text.data(), end, layer).ptr != end) layer = -1;
        for (const int other : valueOf<std::vector<int>>(where, others))
            pairs.emplace_back(checked(where, layer), checked(where, other));
    }
    return pairs;
}
