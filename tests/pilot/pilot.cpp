#include "pilot/pilot.h"

#include <algorithm>

#include "engine/camera.h"
#include "engine/input.h"
#include "graph/library.h"
#include "player/PlayerControls.h"

namespace {
constexpr float kHome = -60;        // where it likes to fly, ahead of the frame
constexpr float kReach = 480;       // of the guns
constexpr float kFingerBelow = 75;  // the helicopter flies ahead of the finger
}  // namespace

// The windows of a first flight, each with its camera, and the results: once more.
bool Pilot::answerWindow() {
    const ObjectRef results = world_.find("MissionStatistic");
    const ObjectRef again = childNamed(results, "QUICK_START", Depth::withDescendants);
    return tap("touch_controls", "TUT_CAMERA") || tap("USE AREA", "cam") ||
           tap("BUY_ARTSTRIKE_TUT", "cam") ||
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
    world_.input().movePointer({pixel.x, pixel.y});
    world_.input().press(key::pointer);
    pressed_ = true;
    return true;
}

void Pilot::fly() {
    const ObjectRef frame = world_.find("_PlayerControls"), helicopter = world_.find("Helic");
    if (!frame || !helicopter) return;
    const Vec3 place = positionOf(helicopter);
    const float x = skill_ == careful ? dodge(wantedX(*frame, place), place) : 0;
    steerTo({x, 0, positionOf(frame).z + (skill_ == careful ? kHome : 150)});
}

// The nearest target ahead that its guns reach.
float Pilot::wantedX(const SceneObject& frame, Vec3 helicopter) const {
    float nearest = kReach, x = helicopter.x * 0.5f;
    world_.eachObject([&](const SceneObject& object) {
        if (object.layer() != layer::aims || !object.active()) return;
        const Vec3 target = object.position();
        const float ahead = target.z - helicopter.z;
        if (ahead < 40 || ahead > nearest || std::abs(target.x - frame.position().x) > 140) return;
        nearest = ahead;
        x = target.x;
    });
    return x;
}

// Steps aside from whatever will pass close by within half a second.
float Pilot::dodge(float x, Vec3 helicopter) const {
    float aside = 0;
    world_.eachObject([&](const SceneObject& object) {
        if (object.layer() != 13 || !object.active()) return;
        const Vec3 apart = object.position() - helicopter;
        if (apart.z < 0 || apart.z > 130 || std::abs(apart.x) > 40) return;
        aside = apart.x > 0 ? -45.f : 45.f;
    });
    return std::clamp(aside != 0 ? helicopter.x + aside : x, -130.f, 130.f);
}

void Pilot::steerTo(Vec3 place) {
    const ObjectRef object = world_.find("GameCamera");
    const Camera* camera = object ? object->component<Camera>() : nullptr;
    if (!camera) return;
    const Vec3 pixel = camera->toPixels(place - Vec3{0, 0, kFingerBelow});
    world_.input().movePointer({pixel.x, pixel.y});
    if (!std::exchange(pressed_, true)) world_.input().press(key::pointer);
}
