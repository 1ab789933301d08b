// Steering by dragging: the goal moves twice as far as the finger, inside the picture.
#include "engine/camera.h"
#include "interface/ScreenWide.h"
#include "player/PlayerControls.h"

namespace {
// With bounds that have crossed, the lower one wins.
float within(float value, float low, float high) {
    return value < low ? low : value > high ? high : value;
}
}  // namespace

void PlayerControls::followDrag() {
    if (!dragAnchored_) return anchorDrag();
    measureBounds();
    const Vec3 way = (localPositionOf(fingerMark_) - localPositionOf(dragStart_)) *
                     RELATIVE_CONTROLS_MULTIPLIYER;
    const Vec3 start = localPositionOf(goalStart_);
    const float cameraWay = cameraX_ - cameraAtAnchor_;  // moves the finger's place along
    setLocalPosition(
        goal_,
        {within(start.x - cameraWay + way.x, localPositionOf(leftBound_).x,
                localPositionOf(rightBound_).x),
         0, within(start.z + way.z, localPositionOf(lowBound_).z, localPositionOf(highBound_).z)});
    target_ = positionOf(goalAhead_);
}

void PlayerControls::anchorDrag() {
    setPosition(dragStart_, positionOf(fingerMark_));
    setLocalPosition(goalStart_, localPositionOf(goal_));
    cameraAtAnchor_ = cameraX_;
    dragAnchored_ = true;
}

// The marks lie where the edges of the picture cross the surface on which the helicopter flies.
void PlayerControls::measureBounds() {
    const Camera* camera = gameCamera();
    if (!camera) return;
    const float row = within(camera->toPixels(positionOf(goal_)).y, 0, screenHeight());
    measureBound({read(gameCamera_, &ScreenWide::Width), row}, rightBound_);
    measureBound({read(gameCamera_, &ScreenWide::XPos), row}, leftBound_);
    measureBound({0, screenHeight() * 0.8f}, highBound_);
    measureBound({0, 0}, lowBound_);
}

void PlayerControls::measureBound(Vec2 pixel, ObjectRef mark) {
    const RayResult surface = surfaceBehind(pixel, 10000);
    if (surface.object) setPosition(mark, surface.point);
}
