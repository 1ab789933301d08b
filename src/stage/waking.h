#pragma once
// How a zone wakes what it meets: units by their markers, slow-down zones, bosses.
#include <string>
#include <vector>

#include "graph/graph.h"

// components: the holders that are switched on when a unit is woken.
void wakeUp(const LogicGraph& zone, ObjectRef touched, const std::vector<std::string>& components);
