#include "engine/path_mover.h"

#include <algorithm>

#include "engine/world.h"

static const PlainComponent<PathMover> type{"path mover"};

static SceneObject* childAt(const ObjectRef& path, int index) {
    SceneObject* child = path && index >= 0 ? path->firstChild() : nullptr;
    while (child && index-- > 0) child = child->next();
    return child;
}

void PathMover::startMove() {
    next_ = 0;
    back_ = speed < 0;
    moving_ = true;
    wantUpdates(true);
}

bool PathMover::advance() {
    next_ += speed < 0 ? -1 : 1;
    if (childAt(path, next_)) return true;
    if (loop && speed > 0) next_ = 0;
    return loop && speed > 0;
}

void PathMover::update() {
    if (const bool back = speed < 0; back != back_) {  // turned round on the way
        back_ = back;
        next_ += back ? -1 : 1;
    }
    float way = std::abs(speed) * world().clock.delta();
    while (way > 0) {
        const SceneObject* point = childAt(path, next_);
        if (!point) return;  // the end: it stays there, until the speed turns it round
        const Vec3 left = point->position() - object().position();
        const float distance = length(left);
        if (distance > 0.001f) object().setRotation(looking(speed < 0 ? -left : left));
        object().sweepBy(left * std::min(1.f, way / std::max(distance, 0.001f)));
        way -= distance;
        if (way >= 0 && !advance()) return;
        if (next_ == 0 && distance <= 0.001f) return;  // a round without any length has no end
    }
}
