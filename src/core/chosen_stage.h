#pragma once
// Which stage is flown, as the map stores it: coins, missions and "again" go by it.
#include <string_view>

class Preferences;

void chooseStage(Preferences& preferences, std::string_view scene);  // "4_3"; other scenes: nothing
