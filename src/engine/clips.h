#pragma once
// Animation clips, read from assets/clips/*.json once and shared by all worlds. A clip says what
// moves, and through which values at which seconds; it lasts until the latest of them:
//   "onShoot": {
//       "Gun/Barrel": {"offset": [[0, [0, 0, 0]], [0.05, [0, 0, -6]], [0.4, [0, 0, 0], "smooth"]]}
//   },
//   "IDLE": {"loop": true, ".": {"rotation": [[0, [0, 0, 0]], [2, [0, 360, 0]]]}}
// "." is the player's own object, "Barrel" the first of that name below it, "Gun/Barrel" a path.
// "position" and "offset" (from where the object stood at first), "rotation" in degrees, "scale"
// and the "alpha" of a panel. On its way to a value it goes evenly, or "smooth", "in" (slow at
// first) or "out" (slow at last). "marks": [[0.2, "1"]] tells the whole scene the event "1" at 0.2
// seconds.
#include <map>
#include <memory>
#include <string>
#include <string_view>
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
    std::string name;
    float length = 0;
    bool loop = false;
    std::vector<ClipTrack> tracks;
    std::vector<Mark> marks;
};

class Clips {
public:
    // Every file in the folder; what can't be read is left out and told in problems().
    static std::shared_ptr<const Clips> load(const std::string& folder);

    const Clip* find(std::string_view name) const;
    const std::map<std::string, Clip, std::less<>>& all() const { return clips_; }
    const std::vector<std::string>& problems() const { return problems_; }

private:
    void read(const std::string& file);
    std::map<std::string, Clip, std::less<>> clips_;
    std::vector<std::string> problems_;
};
