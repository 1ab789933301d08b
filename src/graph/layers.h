#pragma once
// The layers that graphs name; `assets/layers.json` lists them all and which of them meet.
#include <cstdint>

namespace layer {
constexpr int normal = 0, steering = 8, hitFlash = 8, hangar = 9, interface = 10, playerShots = 11,
              aims = 14, laserStops = 15, hidden = 16, touchable = 18, building = 20, lesson = 24;
}
constexpr uint32_t maskOf(int layer) { return uint32_t{1} << layer; }
