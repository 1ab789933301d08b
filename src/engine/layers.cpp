#include "engine/layers.h"

#include <map>

#include "engine/data.h"

std::vector<std::pair<int, int>> meetingLayers(const std::string& assets) {
    static std::map<std::string, std::vector<std::pair<int, int>>> read;
    const auto known = read.find(assets);
    if (known != read.end()) return known->second;
    auto& pairs = read[assets];
    const Data file = readData(assets + "/layers.json");
    const Data* meets = file.field("meets");
    if (!meets) throw DataError("assets/layers.json: \"meets\" is missing");
    for (const auto& [layer, others] : meets->fields)
        for (const Data& other : others.items)
            pairs.emplace_back(std::stoi(layer), static_cast<int>(other.value));
    return pairs;
}
