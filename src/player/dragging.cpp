// Steering by dragging: the goal moves twice as far as the finger, inside the picture.
#include "engine/input.h"
#include "graph/library.h"
#include "player/Steering.h"

namespace {
// With bounds that have crossed, the lower one wins.
float within(float value, float low, float high) {
    return value < low ? low : value > high ? high : value;
}
}  // namespace

void Steering::anchorDrag(Vec2 pixel) {
    const std::optional<Vec3> place = view_.placeAt(view_.withinSides(pixel));
    if (!place) return;
    setPosition(dragStart_, *place);
    setLocalPosition(goalStart_, localPositionOf(goal_));
    cameraAtAnchor_ = localPositionOf(cameraContainer_).x;
    dragAnchored_ = true;
}

void Steering::followDrag() {
    if (!dragAnchored_) anchorDrag(player_.world().input().pointer());
    measureBounds();
    const Vec3 way = (localPositionOf(fingerMark_) - localPositionOf(dragStart_)) *
                     player_.RELATIVE_CONTROLS_MULTIPLIYER;
    const Vec3 start = localPositionOf(goalStart_);
    // The camera moves the finger's place along.
    const float cameraWay = localPositionOf(cameraContainer_).x - cameraAtAnchor_;
    setLocalPosition(
        goal_,
        {within(start.x - cameraWay + way.x, localPositionOf(leftBound_).x,
                localPositionOf(rightBound_).x),
         0, within(start.z + way.z, localPositionOf(lowBound_).z, localPositionOf(highBound_).z)});
}

// The marks lie where the edges of the picture cross the plane on which the helicopter flies.
void Steering::measureBounds() {
    const float row = within(view_.pixelOf(positionOf(goal_)).y, 0, view_.height());
    measureBound({view_.right(), row}, rightBound_);
    measureBound({view_.left(), row}, leftBound_);
    measureBound({0, view_.height() * 0.8f}, highBound_);
    measureBound({0, 0}, lowBound_);
}

void Steering::measureBound(Vec2 pixel, ObjectRef mark) {
    if (const std::optional<Vec3> place = view_.placeAt(pixel)) setPosition(mark, *place);
}
