#pragma once
// What particle effects look like, read from assets/effects.json. An effect has several layers:
//     "explosion": [{"look": "fire", "burst": 14, "life": [0.3, 0.6], "size": [20, 45],
//                    "colours": ["#fff3b0", "#ff9a1f", "#55504e00"], "speed": [20, 90]}, ...]
#include <map>
#include <string>
#include <vector>

#include "engine/picture/frame.h"
#include "engine/variables.h"

struct EffectLayer {
    ParticleLook look = ParticleLook::puff;
    int burst = 0;      // particles at once when it begins to play
    float share = 1;    // of the system's rate
    Vec2 life{1, 1};    // seconds, from and to
    Vec2 size{10, 10};  // at the beginning and at the end of a life
    Vec2 speed;         // in all directions, from and to
    Vec3 drift;         // speed that all have
    float pull = 0;     // downward acceleration
    float slowing = 0;  // share of the speed that is lost in a second
    float area = 0;     // radius around the source where they begin
    float streak = 0;   // length, in seconds of flight
    bool additive = false;
    std::vector<Colour> colours{{1, 1, 1, 1}};  // in the course of a life

    EXPOSE(burst, share, life, size, speed, drift, pull, slowing, area, streak, additive, colours)
};
using Effect = std::vector<EffectLayer>;
using Effects = std::map<std::string, Effect, std::less<>>;

// The place begins the messages about what is wrong.
Effect readEffect(const std::string& place, const struct Data& layers);
