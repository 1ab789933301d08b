#include "engine/collision.h"

#include <algorithm>
#include <limits>

namespace {
constexpr float kFar = std::numeric_limits<float>::infinity();

float component(Vec3 v, int axis) { return axis == 0 ? v.x : axis == 1 ? v.y : v.z; }
Vec3 absolute(Vec3 v) { return {std::abs(v.x), std::abs(v.y), std::abs(v.z)}; }

// Distance of a point from a box that stands at the origin.
float distanceSquared(Vec3 point, Vec3 halfSize) {
    const Vec3 over{std::max(0.f, std::abs(point.x) - halfSize.x),
                    std::max(0.f, std::abs(point.y) - halfSize.y),
                    std::max(0.f, std::abs(point.z) - halfSize.z)};
    return dot(over, over);
}

// Narrows the part of a way on which two projections overlap; false: they never do.
bool overlapOnWay(float distance, float way, float reach, float& from, float& to) {
    if (std::abs(way) < 1e-6f) return std::abs(distance) <= reach;
    float enter = (distance - reach) / way, exit = (distance + reach) / way;
    if (enter > exit) std::swap(enter, exit);
    from = std::max(from, enter);
    to = std::min(to, exit);
    return from <= to;
}
}  // namespace

const CollisionIndex::Bounds CollisionIndex::kNowhere{{kFar, kFar, kFar}, {-kFar, -kFar, -kFar}};

ColliderId CollisionIndex::add(void* owner, int layer) {
    ColliderId id;
    if (free_.empty()) {
        id = static_cast<ColliderId>(entries_.size());
        entries_.emplace_back();
    } else {
        id = free_.back();
        free_.pop_back();
        entries_[id] = {};
    }
    entries_[id].owner = owner;
    entries_[id].layer = layer;
    enter(id);
    return id;
}

void CollisionIndex::remove(ColliderId id) {
    leave(id);
    free_.push_back(id);
}

CollisionIndex::Bounds CollisionIndex::Bucket::bounds(uint32_t place) const {
    const Block& block = blocks[place / Block::length];
    const uint32_t i = place % Block::length;
    return {{block.low[0][i], block.low[1][i], block.low[2][i]},
            {block.high[0][i], block.high[1][i], block.high[2][i]}};
}

void CollisionIndex::Bucket::setBounds(uint32_t place, const Bounds& bounds) {
    Block& block = blocks[place / Block::length];
    const uint32_t i = place % Block::length;
    for (int axis = 0; axis < 3; axis++) {
        block.low[axis][i] = component(bounds.low, axis);
        block.high[axis][i] = component(bounds.high, axis);
    }
}

void CollisionIndex::enter(ColliderId id) {
    Bucket& bucket = buckets_[entries_[id].layer];
    const auto place = static_cast<uint32_t>(bucket.ids.size());
    entries_[id].place = place;
    bucket.ids.push_back(id);
    if (place % Block::length != 0) return;
    bucket.blocks.emplace_back();
    for (uint32_t i = 0; i < Block::length; i++) bucket.setBounds(place + i, kNowhere);
}

void CollisionIndex::leave(ColliderId id) {  // the last one takes its place
    Bucket& bucket = buckets_[entries_[id].layer];
    const uint32_t place = entries_[id].place;
    const auto last = static_cast<uint32_t>(bucket.ids.size() - 1);
    entries_[bucket.ids[last]].place = place;
    bucket.ids[place] = bucket.ids[last];
    bucket.ids.pop_back();
    bucket.setBounds(place, bucket.bounds(last));
    bucket.setBounds(last, kNowhere);
    if (last % Block::length == 0) bucket.blocks.pop_back();
}

void CollisionIndex::setLayer(ColliderId id, int layer) {
    Entry& entry = entries_[id];
    if (entry.layer == layer) return;
    const Bounds bounds = buckets_[entry.layer].bounds(entry.place);
    leave(id);
    entry.layer = layer;
    enter(id);
    buckets_[layer].setBounds(entry.place, bounds);
}

CollisionIndex::Bounds CollisionIndex::boundsOf(const Entry& entry) {
    Vec3 half{entry.shape.radius, entry.shape.radius, entry.shape.radius};
    if (entry.shape.kind == ColliderShape::box) {
        const Vec3 size = entry.shape.halfSize;
        half = entry.turned ? absolute(entry.axes[0]) * size.x + absolute(entry.axes[1]) * size.y +
                                  absolute(entry.axes[2]) * size.z
                            : size;
    }
    const Vec3 a = entry.centre, b = entry.centre - entry.sweep;
    return {Vec3{std::min(a.x, b.x), std::min(a.y, b.y), std::min(a.z, b.z)} - half,
            Vec3{std::max(a.x, b.x), std::max(a.y, b.y), std::max(a.z, b.z)} + half};
}

void CollisionIndex::place(ColliderId id, const ColliderShape& shape, Vec3 centre, Quat rotation,
                           Vec3 sweep) {
    Entry& entry = entries_[id];
    entry.shape = shape;
    entry.centre = centre;
    entry.sweep = sweep;
    entry.turned = !(rotation == Quat{});
    entry.axes = {Vec3{1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
    if (entry.turned) {
        for (Vec3& axis : entry.axes) axis = rotation * axis;
        entry.shape.halfSize *= 1.000001f;  // rounding must not part boxes that just touch
    }
    buckets_[entry.layer].setBounds(entry.place, boundsOf(entry));
}

// Visits the colliders of a bucket, from a place on, whose bounds overlap the given ones.
template <class Visit>
void CollisionIndex::eachNear(const Bucket& bucket, uint32_t from, const Bounds& near,
                              Visit&& visit) {
    for (uint32_t b = from / Block::length; b < bucket.blocks.size(); b++) {
        const Block& block = bucket.blocks[b];
        uint32_t close[Block::length], any = 0;
        for (uint32_t i = 0; i < Block::length; i++)
            close[i] = (block.low[0][i] <= near.high.x) & (block.high[0][i] >= near.low.x) &
                       (block.low[1][i] <= near.high.y) & (block.high[1][i] >= near.low.y) &
                       (block.low[2][i] <= near.high.z) & (block.high[2][i] >= near.low.z);
        for (const uint32_t one : close) any |= one;
        if (!any) continue;
        for (uint32_t i = 0; i < Block::length; i++)
            if (const uint32_t place = b * Block::length + i; close[i] && place >= from)
                visit(bucket.ids[place]);
    }
}

void CollisionIndex::pairs(std::vector<std::pair<void*, void*>>& out) const {
    for (int layer = 0; layer < 32; layer++)
        for (int other = layer; other < 32; other++) {
            if (!meets(layer, other)) continue;
            const Bucket *few = &buckets_[layer], *many = &buckets_[other];
            if (few->ids.size() > many->ids.size()) std::swap(few, many);
            for (uint32_t i = 0; i < few->ids.size(); i++) {
                const Entry& entry = entries_[few->ids[i]];
                eachNear(*many, few == many ? i + 1 : 0, few->bounds(i), [&](ColliderId id) {
                    if (touch(entry, entries_[id]))
                        out.emplace_back(entry.owner, entries_[id].owner);
                });
            }
        }
}

bool CollisionIndex::touch(const Entry& a, const Entry& b) {
    if (a.shape.kind == ColliderShape::sphere) return sphereTouches(a, b);
    if (b.shape.kind == ColliderShape::sphere) return sphereTouches(b, a);
    return boxesTouch(a, b);
}

// Two boxes touch when no axis separates them; on a way, when they overlap on all axes at one time.
bool CollisionIndex::boxesTouch(const Entry& a, const Entry& b) {
    const Vec3 apart = b.centre - a.centre, way = b.sweep - a.sweep;
    float from = 0, to = 1;
    const auto overlap = [&](Vec3 axis) {
        const auto reach = [&](const Entry& box) {
            return std::abs(dot(axis, box.axes[0])) * box.shape.halfSize.x +
                   std::abs(dot(axis, box.axes[1])) * box.shape.halfSize.y +
                   std::abs(dot(axis, box.axes[2])) * box.shape.halfSize.z;
        };
        return overlapOnWay(dot(apart, axis), dot(way, axis), reach(a) + reach(b), from, to);
    };
    for (const Vec3& axis : a.axes)
        if (!overlap(axis)) return false;
    if (!a.turned && !b.turned) return true;
    for (const Vec3& axis : b.axes)
        if (!overlap(axis)) return false;
    for (const Vec3& axisA : a.axes)
        for (const Vec3& axisB : b.axes) {
            const Vec3 axis = cross(axisA, axisB);
            if (dot(axis, axis) > 1e-6f && !overlap(axis)) return false;
        }
    return true;
}

bool CollisionIndex::sphereTouches(const Entry& sphere, const Entry& other) {
    const Vec3 end = sphere.centre - other.centre, way = sphere.sweep - other.sweep;
    const bool round = other.shape.kind == ColliderShape::sphere;
    const float reach = sphere.shape.radius + (round ? other.shape.radius : 0);
    const auto local = [&](Vec3 v) {
        return round || !other.turned
                   ? v
                   : Vec3{dot(v, other.axes[0]), dot(v, other.axes[1]), dot(v, other.axes[2])};
    };
    const Vec3 point = local(end), back = local(way), half = round ? Vec3{} : other.shape.halfSize;
    const auto away = [&](float share) { return distanceSquared(point - back * share, half); };
    if (away(0) <= reach * reach) return true;
    if (way == Vec3{}) return false;
    float from = 0, to = 1;  // the distance along a straight way has one lowest point
    for (int i = 0; i < 24; i++) {
        const float third = (to - from) / 3;
        if (away(from + third) < away(to - third))
            to -= third;
        else
            from += third;
    }
    return away((from + to) / 2) <= reach * reach;
}

CollisionIndex::RayHit CollisionIndex::ray(Vec3 from, Vec3 direction, float length,
                                           uint32_t layers) const {
    float nearest = length;
    const Entry* met = nullptr;
    const Vec3 to = from + direction * length;
    const Bounds way{{std::min(from.x, to.x), std::min(from.y, to.y), std::min(from.z, to.z)},
                     {std::max(from.x, to.x), std::max(from.y, to.y), std::max(from.z, to.z)}};
    const auto test = [&](ColliderId id) {
        const Entry& entry = entries_[id];
        const Vec3 start = from - entry.centre;  // first, so that far places stay exact
        float enter = 0;
        if (entry.shape.kind == ColliderShape::sphere) {
            const float middle = -dot(start, direction);
            const Vec3 side = start + direction * middle;
            const float half = entry.shape.radius * entry.shape.radius - dot(side, side);
            if (half < 0) return;
            enter = middle - std::sqrt(half);
        } else {
            float exit = nearest;
            enter = -kFar;
            for (int axis = 0; axis < 3; axis++) {
                const float place = dot(start, entry.axes[axis]);
                const float speed = dot(direction, entry.axes[axis]);
                const float size = component(entry.shape.halfSize, axis);
                if (std::abs(speed) < 1e-7f) {
                    if (std::abs(place) > size) return;
                    continue;
                }
                const float a = (-size - place) / speed, b = (size - place) / speed;
                enter = std::max(enter, std::min(a, b));
                exit = std::min(exit, std::max(a, b));
            }
            if (enter > exit) return;
        }
        if (enter < 0 || enter > nearest || (met && enter == nearest)) return;
        nearest = enter;
        met = &entry;
    };
    for (int layer = 0; layer < 32; layer++)
        if (layers >> layer & 1) eachNear(buckets_[layer], 0, way, test);
    if (!met) return {};
    return {met->owner, from + direction * nearest, nearest};
}
