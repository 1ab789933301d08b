// Leads a boss back into the fight. When the player's gun can't reach him for a while, he comes out
// from under the player, or over to the side where he hides, and brings out more guns.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "graph/library.h"

namespace {
constexpr float kHighest = 210;  // ahead of the frame: further up no weapon of the player fires

class ComesIntoReach final : public LogicGraph {
public:
    ComesIntoReach() {
        onStart([this] {
            if (!BOSS) return tellMissing(*this, "its BOSS");
            look();
        });
    }

    ObjectRef BOSS;         // nobody moves while anything of him is in reach
    ObjectRef MOVES;        // who comes: all of him, or a part
    float PATIENCE = 7;     // seconds
    float SIDEWAYS = 0;     // how far he may leave his course
    float SPEED = 50;       // units per second
    bool TURNS = false;     // a long one turns his guns into one line ahead of the player
    ObjectList TOGGLE_OBJ;  // what appears then

    EXPOSE(BOSS, MOVES, PATIENCE, SIDEWAYS, SPEED, TURNS, TOGGLE_OBJ)

private:
    void look();
    static std::vector<Vec3> partsOf(ObjectRef fleet);
    void come(const std::vector<Vec3>& parts);
    Vec3 wayBeforeGun(Vec3 part) const;
    static float turnAhead(const std::vector<Vec3>& parts);

    NamedObject helicopter_{*this, "Helic"}, frame_{*this, "_PlayerControls"};
    float outOfReach_ = 0;  // seconds
    Interpolate<Vec3> way_{*this, {.changed = [this](Vec3 at) { setLocalPosition(MOVES, at); }}};
    Interpolate<float> turn_{*this, {.changed = [this](float yaw) {
                                 setAngles(MOVES, {0, yaw, 0});
                             }}};
    Delay nextLook_{*this, [this] { look(); }};
};

const GraphType<ComesIntoReach> type{"ComesIntoReach"};

void ComesIntoReach::look() {
    constexpr float kPause = 0.25f;
    nextLook_.begin(kPause);
    if (way_.running()) return;
    const std::vector<Vec3> all = partsOf(BOSS), parts = partsOf(MOVES);
    const bool inReach = positionOf(helicopter_).z < positionOf(frame_).z + kHighest &&
                         std::any_of(all.begin(), all.end(),
                                     [this](Vec3 part) { return wayBeforeGun(part) == Vec3{}; });
    outOfReach_ = inReach || all.empty() ? 0 : outOfReach_ + kPause;
    if (outOfReach_ >= PATIENCE && !parts.empty()) come(parts);
}

// Where he can be shot by now.
std::vector<Vec3> ComesIntoReach::partsOf(ObjectRef fleet) {
    std::vector<Vec3> parts;
    for (const ObjectRef& part : childrenTagged(fleet, "enemy", Depth::withDescendants))
        if (isActive(part)) parts.push_back(positionOf(part));
    return parts;
}

void ComesIntoReach::come(const std::vector<Vec3>& parts) {
    switchOn(TOGGLE_OBJ, Depth::withDescendants);
    const Vec3 middle = positionOf(MOVES), from = localPositionOf(MOVES);
    const float yaw = anglesOf(MOVES).y, turn = TURNS ? turnAhead(parts) : 0;
    std::optional<Vec3> shortest;
    for (const Vec3 part : parts) {
        const Vec3 way = wayBeforeGun(middle + rotation({0, turn, 0}) * (part - middle));
        if (!shortest || length(way) < length(*shortest)) shortest = way;
    }
    Vec3 to = from + *shortest;
    to.x = std::clamp(to.x, -SIDEWAYS, SIDEWAYS);
    const float seconds = std::max({1.5f, length(to - from) / SPEED, std::abs(turn) / 25});
    way_.begin(from, to, seconds, {.smooth = true});
    if (turn != 0) turn_.begin(yaw, yaw + turn, seconds, {.smooth = true});
}

Vec3 ComesIntoReach::wayBeforeGun(Vec3 part) const {
    constexpr float kWide = 35, kNear = 100, kFar = 430;  // where the gun hits, ahead of the player
    constexpr float kTop = 360;  // further up the boss himself is hidden, and doesn't fire
    const float frame = positionOf(frame_).z;
    const Vec3 player = positionOf(helicopter_);
    const float z = std::min(player.z, frame + kHighest);
    return {std::abs(part.x - player.x) < kWide ? 0 : player.x - part.x, 0,
            std::clamp(part.z, z + kNear, std::min(z + kFar, frame + kTop)) - part.z};
}

// Degrees that bring the two which are farthest apart one behind the other.
float ComesIntoReach::turnAhead(const std::vector<Vec3>& parts) {
    Vec3 longest;
    for (const Vec3 a : parts)
        for (const Vec3 b : parts)
            if (b.z >= a.z && length(b - a) > length(longest)) longest = b - a;
    return longest == Vec3{} ? 0
                             : -std::atan2(longest.x, longest.z) * 180 / std::numbers::pi_v<float>;
}
}  // namespace
