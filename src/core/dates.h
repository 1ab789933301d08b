#pragma once
// Local dates and times as texts: "2026-12-23 01:14:00". Ticks are those of the clock.
#include <cstdint>
#include <optional>
#include <string>

std::string dateText(int64_t ticks);
std::optional<int64_t> dateTicks(const std::string& text);  // nothing when it is no date
