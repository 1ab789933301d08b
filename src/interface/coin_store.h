#pragma once
// Opens the coin store over whatever is shown. It closes by itself.
#include "graph/library.h"

inline ObjectRef openCoinStore(const LogicGraph& graph, float height = 99999) {
    return spawnAt(graph, "_Level components", "IAPShop", {0, height, 0});  // far from everything
}
