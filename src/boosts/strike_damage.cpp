#include "boosts/strike_damage.h"

#include <algorithm>

#include "graph/library.h"

int strikeDamage(const LogicGraph& strike, const std::vector<int>& byLevel, std::string_view name) {
    const int highest = static_cast<int>(byLevel.size()) - 1;
    return entry(strike, byLevel, std::min(strike.world().preferences().integer(name), highest));
}
