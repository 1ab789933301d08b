#include "engine/picture/effects.h"

#include <algorithm>

#include "engine/asset_values.h"

static ParticleLook readLook(const std::string& place, const Data& data) {
    static constexpr std::string_view known[] = {"puff", "spark", "ring", "fire"};
    const auto* const found = std::find(std::begin(known), std::end(known), data.string);
    if (found == std::end(known))
        throw DataError(mustBe(place, "\"puff\", \"spark\", \"ring\" or \"fire\"", data));
    return static_cast<ParticleLook>(found - known);
}

static EffectLayer readLayer(const std::string& place, const Data& record) {
    EffectLayer layer;
    for (const auto& [key, data] : record.fields) {
        const std::string where = place + ", " + inQuotes(key);
        if (key == "look") {
            layer.look = readLook(where, data);
        } else {
            const Variables& known = *variablesOf<EffectLayer>();
            const Variable* variable = known.find(key);
            if (!variable) throw DataError(place + ": " + unknownValue(key, known));
            store(readyValue(variable->kind, where, data), variable->in(&layer));
        }
    }
    if (layer.colours.empty()) throw DataError(place + ": \"colours\" must have at least one");
    return layer;
}

Effect readEffect(const std::string& place, const Data& layers) {
    Effect effect;
    for (const Data& layer : layers.items) effect.push_back(readLayer(place, layer));
    if (effect.empty()) throw DataError(mustBe(place, "a list of layers", layers));
    return effect;
}
