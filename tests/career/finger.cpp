/*
 * Turns a wish to touch something into a queue of screen places, one for each frame. A tap or a
 * drag replaces whatever the queue held, and move() feeds it to the input, pressing the pointer at
 * the first place. Only the call that finds the queue empty lifts it, so busy() holds until then.
 */
#include "career/finger.h"

#include <algorithm>

#include "engine/camera.h"
#include "engine/device.h"
#include "engine/input.h"
#include "graph/library.h"

static Vec2 pixelOf(ObjectRef thing, ObjectRef camera) {
    const Vec3 pixel = camera->component<Camera>()->toPixels(positionOf(thing));
    return {pixel.x, pixel.y};
}

bool Finger::sees(ObjectRef thing, ObjectRef camera) const {
    if (!isActive(thing) || !isActive(camera) || !camera->component<Camera>()->enabled())
        return false;
    const Vec2 pixel = pixelOf(thing, camera);
    const auto width = static_cast<float>(world_.device().width);
    const auto height = static_cast<float>(world_.device().height);
    return pixel.x > 0 && pixel.x < width && pixel.y > 0 && pixel.y < height;
}

bool Finger::tap(ObjectRef button, ObjectRef camera) {
    if (!sees(button, camera)) return false;
    way_.assign(4, pixelOf(button, camera));
    return true;
}

void Finger::drag(ObjectRef thing, ObjectRef camera) {
    constexpr int kFrames = 12;
    const auto width = static_cast<float>(world_.device().width);
    const Vec2 place = pixelOf(thing, camera);
    // Half of the way lies on each side of the middle: at width 1000 a thing at 900 gives -400, so
    // the finger goes from 700 to 300. The limit keeps it between 15% and 85% of the width.
    const float way = std::clamp(width / 2 - place.x, -width * 0.7f, width * 0.7f);
    way_.clear();
    for (int frame = 0; frame <= kFrames; frame++) {
        const float share = static_cast<float>(frame) / kFrames;
        way_.push_back({width / 2 + way * (share - 0.5f), place.y});
    }
    way_.insert(way_.end(), 8, way_.back());  // rests, so that nothing is flung on
}

void Finger::move() {
    if (way_.empty()) {
        if (std::exchange(down_, false)) world_.input().release(key::pointer);
        return;
    }
    world_.input().movePointer(way_.front());
    way_.pop_front();
    if (!std::exchange(down_, true)) world_.input().press(key::pointer);
}
