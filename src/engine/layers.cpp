#include "engine/layers.h"

#include <charconv>
#include <map>

#include "engine/data.h"

namespace {
int checked(double layer, std::string_view written) {
    if (layer >= 0 && layer < 32 && layer == static_cast<int>(layer))
        return static_cast<int>(layer);
    throw DataError("assets/layers.json, \"meets\": " + std::string(written) +
                    " is no layer; layers are the numbers 0 to 31");
}

int layerIn(const std::string& text) {
    int layer = -1;
    const char* end = text.data() + text.size();
    const bool whole = std::from_chars(text.data(), end, layer).ptr == end;
    return checked(whole ? layer : -1, inQuotes(text));
}
}  // namespace

std::vector<std::pair<int, int>> meetingLayers(const std::string& assets) {
    static std::map<std::string, std::vector<std::pair<int, int>>> read;
    const auto known = read.find(assets);
    if (known != read.end()) return known->second;
    const Data file = readData(assets + "/layers.json");
    const Data* meets = file.field("meets");
    if (!meets) throw DataError("assets/layers.json: \"meets\" is missing");
    std::vector<std::pair<int, int>> pairs;
    for (const auto& [layer, others] : meets->fields)
        for (const Data& other : others.items)
            pairs.emplace_back(layerIn(layer),
                               checked(other.kind == Data::number ? other.value : -1,
                                       "an entry of " + inQuotes(layer)));
    return read[assets] = pairs;
}
