// How long a frame takes while the escorted ship pays out the largest reward: 1,200 coins in the
// air, which then fly to the helicopter.   payday   ends with a line of JSON.
#include <algorithm>
#include <cstdio>
#include <ctime>

#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "stage/CARIER.h"
#include "stage/DEFAULT_FOLOWER.h"

namespace {
constexpr float kFrame = 1 / 60.f;
constexpr int kLongest = 5000;  // frames

struct Frame {
    double ms;  // of the processor: what else the machine does is not counted
    size_t coins;
};

// The stage stands still beside the dock, so that no coin is left behind.
void dock(World& world) {
    const ObjectRef ship = world.find("CARIER");
    graphOn<CARIER>(ship)->REWARD = 30000;
    for (int i = 0; i < 120; i++) world.step(kFrame);
    write(world.find("DEFAULT FOLOWER"), &DEFAULT_FOLOWER::ScrollSpeed, 0);
    setPosition(world.find("CARIER DOCKED"), positionOf(ship));
}
}  // namespace

int main() {
    World world;
    world.log.keepLines();
    if (!world.loadScene("4_3")) return 1;
    world.step(kFrame);  // the scene is there after it, and starts in the next one
    dock(world);
    const ObjectRef profile = world.find("_PlayerDATA");
    std::vector<Frame> frames;
    while (!read(profile, &PlayerDATA::STAGE_COMPLETE) && frames.size() < kLongest) {
        const std::clock_t start = std::clock();
        world.step(kFrame);
        const double spent = 1000. * (std::clock() - start) / CLOCKS_PER_SEC;
        frames.push_back({spent, world.findTagged("bonus").size()});
    }
    const bool won = read(profile, &PlayerDATA::STAGE_COMPLETE);
    size_t most = 0;
    for (const Frame& frame : frames) most = std::max(most, frame.coins);
    std::sort(frames.begin(), frames.end(),
              [](const Frame& a, const Frame& b) { return a.ms < b.ms; });
    const auto at = [&](double share) { return frames[size_t((frames.size() - 1) * share)].ms; };
    std::printf(
        "{\"won\": %s, \"frames\": %zu, \"most_coins\": %zu, \"median_ms\": %.3f, \"p95_ms\": "
        "%.3f, "
        "\"longest_ms\": %.3f}\n",
        won ? "true" : "false", frames.size(), most, at(0.5), at(0.95), at(1));
    return won ? 0 : 1;
}
