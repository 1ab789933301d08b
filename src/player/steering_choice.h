#pragma once
// The way to steer that the player has chosen: the helicopter follows it, and its mark shows.
#include <optional>

#include "graph/library.h"
#include "player/PlayerControls.h"

// Whether it is by dragging, else by touch; none for a way that this game doesn't know.
inline std::optional<bool> applySteering(const LogicGraph& graph, ObjectRef touchMark,
                                         ObjectRef dragMark) {
    const int chosen = graph.world().preferences().integer("CONTROLS");
    if (chosen > 1) return {};
    const bool drags = chosen == 1;
    write(graph.master(), &PlayerControls::RELATIVE_CONTROLS, drags);
    switchComponent(touchMark, "widget panel", !drags);
    switchComponent(dragMark, "widget panel", drags);
    return drags;
}
