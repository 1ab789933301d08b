#include "interface/Pulse.h"

#include "graph/library.h"

Pulse::Pulse(LogicGraph& graph, ObjectAction finished)
    : finished_(std::move(finished)),
      swells_(graph, {.bound = [this](Vec3 size) { setScale(object_, size); },
                      .finished =
                          [this] {
                              shrinks_.begin(swells_.value(), {1, 1, 1}, down_, {.smooth = true});
                          }}),
      shrinks_(graph, {.bound = [this](Vec3 size) { setScale(object_, size); },
                       .finished =
                           [this] {
                               if (finished_) finished_(object_);
                           }}) {}

void Pulse::begin(ObjectRef object, float size, float up, float down) {
    object_ = object;
    down_ = down;
    shrinks_.stop();
    swells_.begin({1, 1, 1}, {size, size, size}, up, {.smooth = true});
}
