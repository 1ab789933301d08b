#include "career/career.h"

#include <algorithm>

#include "engine/assets.h"
#include "progress/StageTable.h"

// The phone's clock goes on with the career, so that two of them are alike on any day.
static int64_t dateAfter(double seconds) {
    constexpr int64_t kNewYear2026 = 639028224000000000;
    return kNewYear2026 + static_cast<int64_t>(seconds * 1e7);
}

Career::Career(const Plan& plan) : plan_(plan), chance_(plan.seed) { start(); }

void Career::start() {
    diary_.starts++;
    world_ = std::make_unique<World>(
        WorldOptions{.dataFolder = plan_.dataFolder,
                     .seed = plan_.seed * 1000 + static_cast<uint32_t>(diary_.starts)});
    world_->clock.setTicks(dateAfter(diary_.seconds));
    world_->log.keepLines();
    if (plan_.connect) plan_.connect(*world_);
    world_->loadScene(world_->assets().scenes().front());
    diary_.stages.resize(world_->shared<StageTable>().stages.size() + 1);
    player_ = std::make_unique<CareerPlayer>(*world_, diary_, plan_.habits);
    flightsAtStart_ = static_cast<int>(diary_.flights.size());
}

void Career::quit() {
    world_->quit();
    player_.reset();
    world_.reset();
}

void Career::step() {
    takeBreak();
    player_->act();
    world_->step(kFrame);
    diary_.seconds += kFrame;
    world_->clock.setTicks(dateAfter(diary_.seconds));
}

// In the menu or in the middle of a flight, as life has it.
void Career::takeBreak() {
    if (plan_.flightsBetweenStarts == 0) return;
    const int flown = static_cast<int>(diary_.flights.size()) - flightsAtStart_;
    if (untilBreak_ < 0 && flown >= plan_.flightsBetweenStarts)
        untilBreak_ = chance_.between(0.f, 60.f);
    if (untilBreak_ < 0) return;
    untilBreak_ -= kFrame;
    if (untilBreak_ >= 0) return;
    quit();
    start();
}

std::string Career::stuck() const {
    const double last = diary_.flights.empty() ? 0 : diary_.flights.back().ended;
    if (diary_.seconds - last <= 900) return "";
    std::vector<std::string> told = world_->assets().problems();
    for (const auto* lines : {&world_->log.errors(), &world_->log.warnings()})
        for (const std::string& line : *lines)
            if (std::find(told.begin(), told.end(), line) == told.end()) told.push_back(line);
    std::string story = world_->sceneName();
    for (const std::string& line : told) story += "\n  - " + line;
    return story;
}
