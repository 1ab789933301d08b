// How long a frame takes with many copies of one template: shots in the air, pickups, units.
//     crowd "Bullets/Bullet01_X1RED" 500 [off]      off: switched off, they must cost nothing
// Copies that have gone are replaced, so their number stays. Ends with a line of JSON.
#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <cstring>

#include "graph/library.h"

namespace {
constexpr int kWarmUp = 120, kFrames = 600;
constexpr float kFrame = 1 / 60.f;

// What most graphs look for, and a helicopter that is hit now and then.
void furnish(World& world) {
    for (const char* name : {"STAGE/_GraphMaster", "STAGE/_PlayerDATA", "STAGE/_PlayerControls",
                             "STAGE/impFX", "STAGE/smlS", "STAGE/RshootFX", "STAGE/glowFX"})
        world.spawn(name, {}, {}, name + std::strlen("STAGE/"));
    for (const char* name : {"_ActivatedUnits", "BULLETS_CONTAINER"}) world.create(name);
}

ObjectRef place(World& world, const char* key, int number, int count) {
    const int across = std::max(1, static_cast<int>(std::sqrt(count)));
    const Vec3 at{30.f * (number % across - across / 2), 0, 30.f * (number / across)};
    return world.spawn(key, at);
}
}  // namespace

int main(int argc, char** argv) {
    if (argc < 3) {
        std::puts("crowd TEMPLATE COUNT [off]");
        return 2;
    }
    const int count = std::atoi(argv[2]);
    const bool off = argc > 3 && std::strcmp(argv[3], "off") == 0;
    World world;
    world.log.keepLines();
    furnish(world);
    ObjectList crowd(count);
    std::vector<double> times;
    int made = 0;
    for (int frame = 0; frame < kWarmUp + kFrames; frame++) {
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < count; i++) {
            if (crowd[i]) continue;
            crowd[i] = place(world, argv[1], i, count);
            if (!crowd[i]) {
                std::printf("There is no template \"%s\".\n", argv[1]);
                return 1;
            }
            if (off) crowd[i]->setActive(false);
            made++;
        }
        world.step(kFrame);
        const std::chrono::duration<double, std::milli> spent =
            std::chrono::steady_clock::now() - start;
        if (frame >= kWarmUp) times.push_back(spent.count());
    }
    std::sort(times.begin(), times.end());
    std::printf("{\"count\": %d, \"made\": %d, \"median_ms\": %.3f, \"p95_ms\": %.3f}\n", count,
                made, times[kFrames / 2], times[kFrames * 95 / 100]);
}
