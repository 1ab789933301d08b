#pragma once
// An animation clip of assets/clips/*.json says what moves, and through which values at which
// seconds; it lasts until the latest of them:
//   "onShoot": {
//       "Gun/Barrel": {"offset": [[0, [0, 0, 0]], [0.05, [0, 0, -6]], [0.4, [0, 0, 0], "smooth"]]}
//   },
//   "IDLE": {"loop": true, ".": {"rotation": [[0, [0, 0, 0]], [2, [0, 360, 0]]]}}
// "." is the player's own object, "Barrel" the first of that name below it, "Gun/Barrel" a path.
// "position" and "offset" (from where the object stood at first), "rotation" in degrees, "scale"
// and the "alpha" of a panel. On its way to a value it goes evenly, or "smooth", "in" (slow at
// first) or "out" (slow at last). "marks": [[0.2, "1"]] tells the whole scene the event "1" at 0.2
// seconds.
#include <string>
#include <vector>

#include "engine/math.h"

struct ClipTrack {
    enum Kind { position, offset, rotation, scale, alpha };
    enum Way { even, smooth, in, out };
    struct Key {
        float time;
        Vec3 value;  // of alpha, only x counts
        Way way;     // toward this value
    };
    std::string target;
    Kind kind;
    std::vector<Key> keys;

    Vec3 at(float time) const;
};

struct Clip {
    struct Mark {
        float time;
        std::string event;
    };
    float length = 0;
    bool loop = false;
    std::vector<ClipTrack> tracks;
    std::vector<Mark> marks;
};

// The place begins the messages about what is wrong.
Clip readClip(const std::string& place, const struct Data& data);
