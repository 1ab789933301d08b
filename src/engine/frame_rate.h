#pragma once
// How long a frame lasts at least.
#include <algorithm>
#include <chrono>

// A display shows each picture for one of its own steps or for several. So that all last equally
// long, the game takes the fewest pictures that are as many as wanted: 90 of 90, 60 of 120.
// `shown` is 0 for a display that doesn't tell.
inline std::chrono::microseconds pauseOf(int wanted, int shown) {
    wanted = std::max(1, wanted);
    const int pictures = shown > wanted ? shown / (shown / wanted) : wanted;
    return std::chrono::microseconds(900000 / pictures);  // the display waits for the rest
}
