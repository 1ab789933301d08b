#pragma once
#include <string>

// Where the game's data files lie; only this unit of the code knows the place it was built in.
std::string assetsFolder();
std::string soundsFolder();  // clips made by the build
