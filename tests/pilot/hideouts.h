#pragma once
// Places in the picture where a player could wait for ever, if the stage let him.
#include <array>
#include <optional>
#include <string>

#include "engine/math.h"

struct Hideout {
    const char* name;
    std::optional<Vec2> place;  // share of the picture, {0, 0} its lower left corner
};

constexpr std::array<Hideout, 8> kHideouts{{{"upper edge", Vec2{0.5f, 0.97f}},
                                            {"upper left corner", Vec2{0.02f, 0.97f}},
                                            {"upper right corner", Vec2{0.98f, 0.97f}},
                                            {"middle", Vec2{0.5f, 0.5f}},
                                            {"lower edge", Vec2{0.5f, 0.03f}},
                                            {"lower left corner", Vec2{0.02f, 0.03f}},
                                            {"lower right corner", Vec2{0.98f, 0.03f}},
                                            {"phone, which lies on the table", {}}}};

struct Wait {
    double seconds = 0;  // of the flight; none should last longer than kLongest
    bool won = false;
    float end = 0;  // how far the way led
    std::string errors;
};
constexpr float kLongest = 300, kEndless = 900;

// A careful flight until that second; from then on the player stays there. Sturdy: and nothing can
// hurt him.
Wait hideIn(const std::string& scene, const Hideout& hideout, float from, bool sturdy = false,
            int framesPerSecond = 64);
