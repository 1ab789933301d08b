#pragma once
#include <cstdint>
#include <utility>
#include <vector>

#include "engine/math.h"
struct ColliderShape {
    enum Kind : uint8_t { box, sphere } kind = box;
    Vec3 halfSize;
    float radius = 0;
};
using ColliderId = uint32_t;
class CollisionIndex {
public:
    void meet(int layerA, int layerB);
    bool meets(int a, int b) const;
    ColliderId add(void* owner, int layer);
    void remove(ColliderId);
    void setLayer(ColliderId, int layer);
    void place(ColliderId, const ColliderShape&, Vec3 centre, Quat rotation, Vec3 sweep = {});
    void pairs(std::vector<std::pair<void*, void*>>& out) const;
    struct RayHit {
        void* owner = nullptr;
        Vec3 point;
        float distance = 0;
    };
    RayHit ray(Vec3 from, Vec3 direction, float length, uint32_t layerMask) const;
};
