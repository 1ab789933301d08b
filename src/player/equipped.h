#pragma once
#include <string>

#include "engine/assets.h"
#include "engine/preferences.h"
#include "engine/world.h"

// What the player has chosen in the hangar, by the key under which it is kept. It may have left the
// game since: without the template of that name and ending, the first of its kind flies.
inline std::string equipped(World& world, const char* key, const char* first,
                            const char* ending = "") {
    const std::string name = world.preferences().text(key, first);
    return world.assets().find(name + ending) ? name : first;
}

inline std::string equippedHelicopter(World& world) {
    return equipped(world, "equipedHELIC", "H01");
}
