#pragma once
// Small graphs that other graphs hold as members and call. What follows a call runs before the
// caller's own variables change.
#include "graph/graph.h"

class Camera;

// Snaps a value to the nearest multiple of a step, an exact half to the even one.
class RoundToMultipleNode final : public LogicGraph {
public:
    void In(const LogicGraph& host, float step, float& target, const Action& out = {});
};

// Turns the movement of a held finger over a surface into a new x for a strip; it moves nothing.
class DragScrollXNode final : public LogicGraph {
public:
    struct Strip {
        ObjectRef object;
        const Camera* camera = nullptr;
        uint32_t layers = 0;  // of the surface
        float rayLength = 0;  // 0: no end
        float left = 0, right = 0;
        std::vector<float> factors = {};  // of the finger's way
    };
    struct Drag {
        Vec3 start;   // where the finger was at the last call
        Vec3 hit;     // where it is now; zeros when it is over nothing
        Vec3 place;   // of the strip
        float x = 0;  // to which it should go
    };
    void In(const LogicGraph& host, const Strip& strip, Drag& drag, const Action& obstructed,
            const Action& notObstructed = {});

private:
    Drag last_;
};

// Sorts a finger's number into one of three ways.
class ThreeTouchSortNode final : public LogicGraph {
public:
    void In(int finger, const Action& first, const Action& second, const Action& third);
};
