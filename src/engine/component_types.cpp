#include <cxxabi.h>

#include <cstdlib>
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

const ComponentType& ComponentType::withMark(const void* mark, const std::type_info& type) {
    for (const ComponentType* known : types().all)
        if (known->mark == mark) return *known;
    char* const readable = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
    const std::string name = readable ? readable : type.name();
    std::free(readable);
    throw std::logic_error(name +
                           " is not registered: a graph's file needs the line "
                           "const GraphType<NAME> type{\"NAME\"}; and that of a component "
                           "const PlainComponent<Name> type{\"name\"};");
}

const std::vector<const ComponentType*>& ComponentType::all() { return types().all; }
