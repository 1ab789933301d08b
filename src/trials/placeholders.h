#pragma once
// Names that old scenes may use; nothing happens behind them.
#include <string>

#include "engine/component.h"
#include "engine/variables.h"

struct Lizard {
    std::string Type;
    int Number = 0;
    bool Healthy = false;
};

struct MSTiles final : Component {
    static void updateTileExpressWithLabel(const std::string& /*label*/) {}
    static void updateTileWithText() {}
    static void updateTileCartoonOnly() {}
    static void updateTileBadge(int /*number*/) {}
};
struct ssss final : Component {};
struct Var final : Component {};
