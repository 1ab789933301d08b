#pragma once
// What the remote settings are when no service sends them, and what they may be.
#include <string_view>

#include "core/Dictionary.h"

class Assets;

// Kept from the first start on. A service may send others as well.
const Dictionary<int>& firstSettings();

int builtInSetting(std::string_view key);
// A key that the game doesn't know always does. A stage may be named that the assets have.
bool makesSense(const Assets& assets, std::string_view key, int value);

// With the built-in values in place of those that make no sense.
Dictionary<int> sensible(const Assets& assets, const Dictionary<int>& settings);
