#pragma once
// What the remote settings are when no service sends them, and what they may be.
#include <string_view>

#include "core/Dictionary.h"

// Kept from the first start on. A service may send others as well.
const Dictionary<int>& firstSettings();

int builtInSetting(std::string_view key);
bool makesSense(std::string_view key, int value);  // a key that the game doesn't know always does

// With the built-in values in place of those that make no sense.
Dictionary<int> sensible(const Dictionary<int>& settings);
