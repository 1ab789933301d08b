#pragma once
// One finger on the glass: taps what can be seen there, and drags.
#include <deque>

#include "engine/world.h"

class Finger {
public:
    explicit Finger(World& world) : world_(world) {}

    bool sees(ObjectRef thing, ObjectRef camera) const;
    bool tap(ObjectRef button, ObjectRef camera);  // false when it can't be seen
    bool tap(std::string_view button, std::string_view camera) {
        return tap(world_.find(button), world_.find(camera));
    }
    // Brings a thing of a row to the middle, as far as one movement reaches.
    void drag(ObjectRef thing, ObjectRef camera);

    bool busy() const { return down_ || !way_.empty(); }
    void move();  // once a frame, before it

private:
    World& world_;
    std::deque<Vec2> way_;  // a place for each frame; lifts at the last
    bool down_ = false;
};
