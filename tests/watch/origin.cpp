#include "watch/origin.h"

#include <cmath>

#include "graph/library.h"

std::string during(float from, float seconds) {
    return "for " + toText(static_cast<int>(seconds)) + " s from " +
           toText(static_cast<int>(from)) + " s on";
}

std::string originOf(const SceneObject& unit) {
    std::string origin;
    for (const SceneObject* up = &unit; up && !up->name().empty(); up = up->parent()) {
        const auto [x, y, z] = up->localPosition();
        std::string place;
        for (const float number : {x, y, z})
            place += (place.empty() ? " [" : ", ") + toText(static_cast<int>(std::lround(number)));
        origin = up->name() + (place == " [0, 0, 0" ? "" : place + "]") +
                 (origin.empty() ? "" : " / " + origin);
    }
    return origin;
}
