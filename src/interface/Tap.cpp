#include "interface/Tap.h"

#include "engine/camera.h"
#include "engine/input.h"
#include "graph/library.h"

Tap::Tap(LogicGraph& graph, const ObjectRef& camera, int layer, const bool* latch)
    : graph_(graph), camera_(camera), layer_(layer), latch_(latch) {
    graph.onKeys([this] { notePress(); });
}

void Tap::notePress() {
    const Input& input = graph_.world().input();
    if (!input.wentDown(key::pointer)) return;
    touch_ = input.touches();
    began_ = deaf() ? ObjectRef() : under(input.touchedAt());
}

ObjectRef Tap::pressed() const {
    return graph_.world().input().wentDown(key::pointer) && !deaf() ? began_ : ObjectRef();
}

ObjectRef Tap::tapped() const {
    const Input& input = graph_.world().input();
    if (!input.wasReleased(key::pointer) || !began_ || touch_ != input.touches() || deaf())
        return {};
    return under(input.pointer()) == began_ ? began_ : ObjectRef();
}

ObjectRef Tap::under(Vec2 pixel) const {
    return rayThrough(graph_, ownerOn<Camera>(camera_), pixel, maskOf(layer_), 10000).object;
}
