#include "engine/variables.h"

const Variable* Variables::find(std::string_view name) const {
    for (const auto& variable : all)
        if (variable->name == name) return variable.get();
    return nullptr;
}
