#pragma once
// Which colliders touch, and what a ray meets. Few layers meet, and mostly many things against few:
// so colliders stand in one bucket per layer, and meeting buckets are compared bounds by bounds.
#include <array>
#include <cstdint>
#include <utility>
#include <vector>

#include "engine/math.h"

struct ColliderShape {
    enum Kind : uint8_t { box, sphere } kind = box;
    Vec3 halfSize;  // already scaled
    float radius = 0;
};

using ColliderId = uint32_t;  // stable while the collider is in the index

class CollisionIndex {
public:
    void meet(int layerA, int layerB) {
        meets_[layerA] |= uint32_t{1} << layerB;
        meets_[layerB] |= uint32_t{1} << layerA;
    }
    bool meets(int a, int b) const { return meets_[a] >> b & 1; }
    uint32_t meetingWith(int layer) const { return meets_[layer]; }  // a bit for each

    ColliderId add(void* owner, int layer);  // touches nothing until it is placed
    void remove(ColliderId id);
    void setLayer(ColliderId id, int layer);
    // sweep: the straight way on which it came; whatever stood on that way is touched.
    void place(ColliderId id, const ColliderShape& shape, Vec3 centre, Quat rotation,
               Vec3 sweep = {});

    // The owners of colliders that touch, each pair once.
    void pairs(std::vector<std::pair<void*, void*>>& out) const;

    struct RayHit {
        void* owner = nullptr;  // none: a miss
        Vec3 point;
        float distance = 0;
    };
    // The nearest collider; one that the ray starts in is not met.
    RayHit ray(Vec3 from, Vec3 direction, float length, uint32_t layers) const;

private:
    struct Entry {
        ColliderShape shape;
        Vec3 centre, sweep;
        std::array<Vec3, 3> axes;
        bool turned = false;
        void* owner = nullptr;
        int layer = 0;
        uint32_t place = 0;  // in its bucket
    };
    struct Bounds {
        Vec3 low, high;
    };
    static const Bounds kNowhere;  // meets no other bounds
    // Rows of a fixed length, so that the compiler compares several bounds at once.
    struct Block {
        static constexpr uint32_t length = 16;
        float low[3][length], high[3][length];
    };
    struct Bucket {
        std::vector<Block> blocks;  // places that nobody has hold bounds that nothing meets
        std::vector<ColliderId> ids;

        Bounds bounds(uint32_t place) const;
        void setBounds(uint32_t place, const Bounds& bounds);
    };

    void enter(ColliderId id);
    void leave(ColliderId id);
    static Bounds boundsOf(const Entry& entry);
    template <class Visit>
    static void eachNear(const Bucket& bucket, uint32_t from, const Bounds& near, Visit&& visit);
    static bool touch(const Entry& a, const Entry& b);
    static bool boxesTouch(const Entry& a, const Entry& b);
    static bool sphereTouches(const Entry& sphere, const Entry& other);

    std::array<uint32_t, 32> meets_{};
    std::array<Bucket, 32> buckets_;
    std::vector<Entry> entries_;
    std::vector<ColliderId> free_;
};
