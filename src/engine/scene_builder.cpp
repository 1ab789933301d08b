// A scene: what it takes over from another one, its own objects, and what it says of all their
// values at once.
#include <algorithm>
#include <cctype>

#include "engine/asset_values.h"
#include "engine/template_builder.h"

static bool endsWith(std::string_view text, std::string_view end) {
    return text.size() >= end.size() &&
           std::equal(end.rbegin(), end.rend(), text.rbegin(),
                      [](char a, char b) { return std::tolower(a) == std::tolower(b); });
}

bool TemplateBuilder::multiply(const Variable& variable, ReadyValue& value,
                               std::string_view nameEnds, const Data& factor) {
    if (!endsWith(variable.name, nameEnds)) return false;
    const auto by = static_cast<float>(factor.value);
    if (variable.kind == ValueKind::integer)
        value = static_cast<int>(std::lround(static_cast<float>(std::get<int>(value)) * by));
    else if (variable.kind == ValueKind::number)
        std::get<float>(value) *= by;
    else
        return false;
    return true;
}

// Offers each entry of that record every value of the objects that the base doesn't have. One that
// fits none is told, though nothing is left out for it.
template <class Change>
void TemplateBuilder::changeOwn(const Data& scene, const char* key, size_t firstObject,
                                Change&& change) {
    const Data* entries = scene.field(key);
    if (!entries) return;
    for (const auto& [name, entry] : entries->fields) {
        bool fits = false;
        for (size_t i = firstObject; i < made.objects.size(); i++)
            for (ComponentRecord& component : made.objects[i].components)
                for (auto& [variable, value] : component.values)
                    fits = change(*variable, value, name, entry) || fits;
        if (!fits)
            problems_.push_back(place_ + ", " + inQuotes(key) + ": " + inQuotes(name) +
                                " fits no value of the scene's own objects");
    }
}

bool TemplateBuilder::makeScene(const Data& scene, const Find& otherScene) {
    if (const Data* base = scene.field("base")) copy(*base, -1, otherScene);
    const size_t own = made.objects.size();
    if (const Data* objects = scene.field("objects"))
        changeChildren(-1, *objects);
    else
        complain("\"objects\" is missing");
    if (const Data* values = scene.field("set")) setParts(-1, *values);
    changeOwn(scene, "multiply", own, multiply);
    changeOwn(scene, "instead", own,
              [](const Variable&, ReadyValue& value, const std::string& of, const Data& other) {
                  auto* text = std::get_if<std::string>(&value);
                  if (!text || *text != of) return false;
                  *text = other.string;
                  return true;
              });
    return finish();
}
