#pragma once
// What a player would like to buy, judged by what the hangar shows: who can buy, and for how much.
#include <optional>
#include <string>

#include "engine/world.h"

struct Wish {
    enum Place : uint8_t { helicopters, weapons, boosts };
    Place place;
    ObjectRef item;
    std::string button;  // on it
    std::string name;    // for the diary: "G4", "G4+", "H02"
};

enum class Taste : uint8_t {
    sensible,
    foolish
};  // foolish: whatever can be paid, the dearest first

// The next thing to buy, for which there are coins; none while the player saves for a better one.
// income: coins that a flight brings.
std::optional<Wish> nextWish(World& world, Taste taste, int income);
