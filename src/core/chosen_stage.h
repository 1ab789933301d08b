#pragma once
// What the preferences know of a stage.
#include <string>
#include <string_view>

class Preferences;

// As the map chooses it: coins, missions and "again" go by it.
void chooseStage(Preferences& preferences, std::string_view scene);  // "4_3"; other scenes: nothing

// The preference that tells how far the last lost flight came; 0 after a won one.
std::string deathMark(int stage);
