#pragma once
// What the preferences know of a stage.
#include <string>
#include <string_view>

class Preferences;

// The one that the map has chosen: coins, missions and "again" go by it.
constexpr const char* kChosenStage = "STAGE";             // preference: its number, as a text
std::string chosenStage(const Preferences& preferences);  // the first one on a new phone
void chooseStage(Preferences& preferences, std::string_view scene);  // "4_3"; other scenes: nothing

// The preference that tells how far the last lost flight came; 0 after a won one.
std::string deathMark(int stage);
