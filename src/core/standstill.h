#pragma once
// How slow the game runs behind the pause menu and the coin store: it all but stands still.
#include "engine/clock.h"

constexpr float kPauseSpeed = 0.0001f, kStoreSpeed = 0.005f;  // time scales
inline bool isPaused(const Clock& clock) { return clock.scale() == kPauseSpeed; }
