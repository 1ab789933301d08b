#include <deque>
#include <stdexcept>
#include <string>
#include <unordered_map>

#include "engine/component.h"

namespace {
struct Types {
    std::deque<ComponentType> stored;  // their addresses stay
    std::vector<const ComponentType*> all;
    std::unordered_map<std::string_view, const ComponentType*> byText;
};

Types& types() {  // made at its first use: types register before main begins
    static Types types;
    return types;
}
}  // namespace

const ComponentType* ComponentType::find(std::string_view text) {
    const auto found = types().byText.find(text);
    return found == types().byText.end() ? nullptr : found->second;
}

void ComponentType::add(const ComponentType& type) {
    const ComponentType* stored = &types().stored.emplace_back(type);
    if (!types().byText.emplace(stored->text, stored).second)
        throw std::logic_error(std::string("two component types are called ") + type.text);
    types().all.push_back(stored);
}

const std::vector<const ComponentType*>& ComponentType::all() { return types().all; }
