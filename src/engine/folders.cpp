#include "engine/folders.h"

std::string assetsFolder() { return SKYREND_ASSETS; }
std::string soundsFolder() { return SKYREND_SOUNDS; }
