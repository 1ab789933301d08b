#include "engine/picture/effects.h"

#include <functional>

#include "engine/data.h"
#include "engine/log.h"

namespace {
[[noreturn]] void fail(const std::string& what) { throw DataError(what); }

float number(const Data& value) {
    if (value.kind != Data::number) fail("a number is expected");
    return static_cast<float>(value.value);
}
template <class Vector, size_t count>
Vector vector(const Data& value) {
    if (value.kind != Data::list || value.items.size() != count)
        fail("a list of " + std::to_string(count) + " numbers is expected");
    Vector result;
    float* parts = &result.x;
    for (size_t i = 0; i < count; ++i) parts[i] = number(value.items[i]);
    return result;
}
Colour colour(const Data& value) {  // #rrggbb or #rrggbbaa
    unsigned parts[4] = {0, 0, 0, 255};
    const int read = std::sscanf(value.string.c_str(), "#%2x%2x%2x%2x", &parts[0], &parts[1],
                                 &parts[2], &parts[3]);
    if (value.kind != Data::text || read < 3)
        fail("a colour is written \"#rrggbb\" or \"#rrggbbaa\"");
    const auto share = [](unsigned part) { return static_cast<float>(part) / 255; };
    return {share(parts[0]), share(parts[1]), share(parts[2]), share(parts[3])};
}
ParticleLook look(const Data& value) {
    static const std::map<std::string, ParticleLook> known{{"puff", ParticleLook::puff},
                                                           {"spark", ParticleLook::spark},
                                                           {"ring", ParticleLook::ring},
                                                           {"fire", ParticleLook::fire}};
    const auto found = known.find(value.string);
    if (found == known.end()) fail("known: puff, spark, ring, fire");
    return found->second;
}

const std::map<std::string, std::function<void(EffectLayer&, const Data&)>> kFields{
    {"look", [](EffectLayer& l, const Data& v) { l.look = look(v); }},
    {"burst", [](EffectLayer& l, const Data& v) { l.burst = static_cast<int>(number(v)); }},
    {"share", [](EffectLayer& l, const Data& v) { l.share = number(v); }},
    {"life", [](EffectLayer& l, const Data& v) { l.life = vector<Vec2, 2>(v); }},
    {"size", [](EffectLayer& l, const Data& v) { l.size = vector<Vec2, 2>(v); }},
    {"speed", [](EffectLayer& l, const Data& v) { l.speed = vector<Vec2, 2>(v); }},
    {"drift", [](EffectLayer& l, const Data& v) { l.drift = vector<Vec3, 3>(v); }},
    {"pull", [](EffectLayer& l, const Data& v) { l.pull = number(v); }},
    {"slowing", [](EffectLayer& l, const Data& v) { l.slowing = number(v); }},
    {"area", [](EffectLayer& l, const Data& v) { l.area = number(v); }},
    {"streak", [](EffectLayer& l, const Data& v) { l.streak = number(v); }},
    {"additive", [](EffectLayer& l, const Data& v) { l.additive = v.flag; }},
    {"colours",
     [](EffectLayer& l, const Data& v) {
         l.colours.clear();
         for (const Data& item : v.items) l.colours.push_back(colour(item));
         if (l.colours.empty()) fail("at least one colour is expected");
     }},
};

EffectLayer readLayer(const Data& record, const std::string& where, Log& log) {
    EffectLayer layer;
    for (const auto& [key, value] : record.fields) try {
            const auto field = kFields.find(key);
            if (field == kFields.end()) fail("unknown value");
            field->second(layer, value);
        } catch (const DataError& error) {
            log.runtime(Log::error, where + ", \"" + key + "\": " + error.what());
        }
    return layer;
}
}  // namespace

Effects readEffects(const std::string& file, Log& log) {
    Effects effects;
    try {
        for (const auto& [name, layers] : readData(file).fields) {
            Effect effect;
            for (const Data& layer : layers.items)
                effect.push_back(readLayer(layer, file + ", \"" + name + "\"", log));
            if (!effect.empty()) effects[name] = std::move(effect);
        }
    } catch (const DataError& error) {
        log.runtime(Log::error, error.what());
    }
    return effects;
}
