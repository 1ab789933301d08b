#pragma once
// Watches every enemy gun of a flight: whoever can be seen for 3 seconds has to fire.
#include <vector>

#include "engine/world.h"
#include "watch/origin.h"

class Camera;

class Gunners {
public:
    explicit Gunners(World& world) : world_(world) {}

    void look();  // after every frame
    WatchedFaults silent() const;

private:
    struct Gun {
        ObjectRef unit;
        const Component* graph;  // gone with the unit
        std::string origin;
        float patience;                // seconds that it may be seen before it fires
        float first = 0, seconds = 0;  // since when it has been seen, and for how long
        bool fired = false;
    };
    void meet(SceneObject& object);
    void hear(const SceneObject& shot, const Camera& eye);
    bool isSeen(const Gun& gun, const Camera& eye, float passed) const;

    World& world_;
    uint32_t newest_ = 0;  // object that it has met
    std::vector<Gun> guns_;
    ObjectList shots_;  // of this frame
};
