#include "pilot/pilot.h"

#include <algorithm>

#include "engine/camera.h"
#include "engine/device.h"
#include "engine/input.h"
#include "graph/library.h"
#include "player/PlayerControls.h"
#include "stage/_Scrolling.h"

namespace {
constexpr int kShots = 13, kHurting = 18;  // layers of what harms the helicopter
constexpr float kHome = -60;               // where it likes to fly, ahead of the frame
constexpr float kTop = 200;                // higher up no weapon fires
constexpr float kReach = 480;              // of the guns
constexpr float kFarthest = 600;           // that it flies on to
constexpr float kApart = 230;              // that it likes to keep from a target
constexpr float kRoomBehind = 170;         // in the picture, behind its usual place
constexpr float kWarned = 130;             // ahead of a danger
constexpr float kWide = 36;                // to keep from its side
constexpr float kSide = 130;               // of the way
constexpr float kFingerBelow = 75;         // the helicopter flies ahead of the finger
}  // namespace

// The menu, the windows of a first flight, each with its camera, and the results: once more.
bool Pilot::answerWindow() {
    const ObjectRef results = world_.find("MissionStatistic");
    const ObjectRef again = childNamed(results, "QUICK_START", Depth::withDescendants);
    return tap("PLAY", "TopPanel_Camera") || tap("touch_controls", "TUT_CAMERA") ||
           tap("USE AREA", "cam") || tap("BUY_ARTSTRIKE_TUT", "cam") ||
           (isActive(again) && tap(again, childNamed(results, "CAMERA")));
}

void Pilot::act() {
    if (patience_-- > 0) return letGo();
    patience_ = 0;
    const auto* controls = graphOn<PlayerControls>(world_.master());
    if (answerWindow())
        patience_ = 16;
    else if (controls && controls->StartCheksDone && !controls->PlayerDestroyed &&
             !controls->GamePaused)
        fly();
    else
        letGo();
}

void Pilot::letGo() {
    if (std::exchange(pressed_, false)) world_.input().release(key::pointer);
}

bool Pilot::tap(ObjectRef button, ObjectRef camera) {
    const Camera* eye = camera ? camera->component<Camera>() : nullptr;
    if (!button || !eye || !eye->enabled()) return false;
    const Vec3 pixel = eye->toPixels(positionOf(button));
    const auto within = [](float at, int size) { return at >= 0 && at < static_cast<float>(size); };
    const Device& screen = world_.device();
    if (!within(pixel.x, screen.width) || !within(pixel.y, screen.height)) return false;
    world_.input().movePointer({pixel.x, pixel.y});
    world_.input().press(key::pointer);
    pressed_ = true;
    return true;
}

void Pilot::fly() {
    if (skill_ == hiding) {
        const auto width = static_cast<float>(world_.device().width);
        const auto height = static_cast<float>(world_.device().height);
        return hideout_ ? pointTo({hideout_->x * width, hideout_->y * height}) : letGo();
    }
    const ObjectRef frame = world_.find("_PlayerControls"), helicopter = world_.find("Helic");
    if (!frame || !helicopter) return;
    if (skill_ == careless) return steerTo(frame->toWorld({0, 0, 150 - kFingerBelow}));
    const Vec3 place = frame->toLocal(positionOf(helicopter));
    look(*frame);
    // In some fights the camera goes back, and all fly further back with it.
    const float home = kHome + localPositionOf(world_.find("CameraContainer")).z +
                       localPositionOf(world_.find("CameraShakeContainer")).z;
    steerTo(frame->toWorld(dodge(towardTarget(place, home), place) - Vec3{0, 0, kFingerBelow}));
}

// What the guns could hit, and what would hurt.
void Pilot::look(const SceneObject& frame) {
    targets_.clear();
    dangers_.clear();
    const Quat toFrame = inverse(frame.rotation());
    world_.eachObject([&](const SceneObject& object) {
        const int layer = object.layer();
        if ((layer != layer::aims && layer != kShots && layer != kHurting) || !object.active())
            return;
        const Vec3 place = frame.toLocal(object.position());
        if (layer == layer::aims) {
            if (std::abs(place.x) < 140) targets_.push_back(place);
            return;
        }
        const auto* box = object.component<Collider>();
        if (!box || !box->enabled() || object.tag() == "bonus") return;
        const Quat turn = toFrame * object.rotation();
        Vec3 half;
        for (const Vec3 edge :
             {Vec3{box->size.x, 0, 0}, {0, box->size.y, 0}, {0, 0, box->size.z}}) {
            const Vec3 e = turn * scaled(edge, object.scale()) / 2;
            half = half + Vec3{std::abs(e.x), std::abs(e.y), std::abs(e.z)};
        }
        if (box->radius > 0) half = Vec3{1, 1, 1} * box->radius;
        const Vec3 middle = frame.toLocal(object.toWorld(box->centre));
        const bool chasing = layer == kShots && (turn * Vec3{0, 0, 1}).z > 0.5f;
        if (std::abs(middle.y) < half.y + 30) dangers_.push_back({middle, half, chasing});
    });
}

// In line with the nearest target in reach. Where the stage doesn't bring them closer, on to the
// nearest beyond, or back from one that it has flown past.
Vec3 Pilot::towardTarget(Vec3 helicopter, float home) const {
    const Vec3 *ahead = nullptr, *behind = nullptr;
    for (const Vec3& target : targets_) {
        const Vec3*& nearest = target.z > helicopter.z + 40 ? ahead : behind;
        if (!nearest || target.z < nearest->z) nearest = &target;
    }
    const auto* way = graphOn<Scrolling>(world_.master());
    const bool comeCloser = way->ScrollSpeed > 20 && !way->ORBIT;
    const Vec3* target = ahead && ahead->z - helicopter.z < kFarthest ? ahead : behind;
    if (!target || (comeCloser && target == behind)) return {helicopter.x * 0.5f, 0, home};
    if (comeCloser) return {target->x, 0, home};
    const float z = std::clamp(home, target->z - kReach + 40, target->z - kApart);
    return {target->x, 0, std::clamp(z, home - kRoomBehind, kTop)};
}

// Around whatever will be at the helicopter's place within half a second.
Vec3 Pilot::dodge(Vec3 wanted, Vec3 helicopter) const {
    for (const Danger& danger : dangers_) {
        const Vec3 &middle = danger.middle, &half = danger.half;
        const float ahead = middle.z - half.z - helicopter.z;
        const float behind = helicopter.z - middle.z - half.z;
        if (ahead > kWarned || behind > (danger.chasing ? kWarned : 0)) continue;
        if (std::abs(middle.x - helicopter.x) > half.x + kWide) continue;
        const float left = middle.x - half.x - kWide, right = middle.x + half.x + kWide;
        const bool goLeft = right > kSide || (left > -kSide && helicopter.x < middle.x);
        if (left < -kSide && right > kSide)
            wanted.z = middle.z - half.z - kWarned;  // it fills the way: wait behind it
        else
            wanted.x = goLeft ? left : right;
    }
    wanted.x = std::clamp(wanted.x, -kSide, kSide);
    return wanted;
}

void Pilot::steerTo(Vec3 finger) {
    const ObjectRef object = world_.find("GameCamera");
    const Camera* camera = object ? object->component<Camera>() : nullptr;
    if (!camera) return;
    const Vec3 pixel = camera->toPixels(finger);
    pointTo({pixel.x, pixel.y});
}

void Pilot::pointTo(Vec2 pixel) {
    world_.input().movePointer(pixel);
    if (!std::exchange(pressed_, true)) world_.input().press(key::pointer);
}
