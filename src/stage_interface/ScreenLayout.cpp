#include "stage_interface/ScreenLayout.h"

#include "engine/device.h"
#include "graph/library.h"

void ScreenLayout::choose() {
    const Device& screen = display_.world().device();
    display_.SCREEN_WIDTH = static_cast<float>(screen.width);
    display_.SCREEN_HEIGHT = static_cast<float>(screen.height);
    const float aspect = divide(display_, display_.SCREEN_HEIGHT, display_.SCREEN_WIDTH);
    display_.ANIMATION_TO_SET_SCREEN = aspect <= 1.35f   ? "INGAME 4X3"
                                       : aspect <= 1.55f ? "INGAME 16X10"
                                                         : "INGAME 16X9";
    clip_.begin(display_.own(), display_.ANIMATION_TO_SET_SCREEN, {.speed = 20});
}

// Whoever turns the phone still has to reach the pause button.
void ScreenLayout::followScreen() {
    const Device& screen = display_.world().device();
    const bool same = display_.SCREEN_WIDTH == static_cast<float>(screen.width) &&
                      display_.SCREEN_HEIGHT == static_cast<float>(screen.height);
    if (!same) choose();
}
