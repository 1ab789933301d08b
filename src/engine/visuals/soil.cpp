#include "engine/visuals/soil.h"

#include <algorithm>
#include <cmath>

#include "engine/picture/shore.h"
#include "engine/visuals/model.h"
#include "engine/world.h"

Vec2 halfExtent(const ShapeInstance& shape) {
    const Vec3 x = shape.rotation * Vec3{shape.scale.x / 2, 0, 0},
               y = shape.rotation * Vec3{0, shape.scale.y / 2, 0},
               z = shape.rotation * Vec3{0, 0, shape.scale.z / 2};
    return {std::abs(x.x) + std::abs(y.x) + std::abs(z.x),
            std::abs(x.z) + std::abs(y.z) + std::abs(z.z)};
}

Soil::Soil(const SceneObject& scenery) : level_(scenery.position().y) {
    constexpr float kNear = 3;
    bool shore = false;
    scenery.world().shared<Visuals>().eachModel([&](const Model& model) {
        const SceneObject& land = model.object();
        for (const ModelPart& part : model.shapes()) {
            if (part.kind != ShapeKind::ground) continue;
            lands_.push_back(solidAt({land.position(), land.rotation(), land.scale()}, part));
            shore |= part.taper > 0 && std::abs(lands_.back().position.y - level_) < kNear;
        }
    });
    if (!shore) lands_.clear();
}

bool Soil::bears(std::span<const ShapeInstance> thing, float height) const {
    constexpr float kFoot = 6;  // what begins higher, as a crown does, may reach out over water
    return std::ranges::all_of(thing, [&](const ShapeInstance& shape) {
        if (shape.position.y - shape.scale.y / 2 >= height + kFoot) return true;
        const Area area = areaOf(shape);
        return isDry(area) && isFree(area);
    });
}

void Soil::keepFree(std::span<const ShapeInstance> thing) {
    for (const ShapeInstance& shape : thing) free_.push_back(areaOf(shape));
}

Soil::Area Soil::areaOf(const ShapeInstance& shape) {
    return {{shape.position.x, shape.position.z}, halfExtent(shape)};
}

bool Soil::isDry(const Area& area) const {
    if (lands_.empty()) return true;
    constexpr Vec2 kAround[]{{0, 0},       {1, 0},        {-1, 0},       {0, 1},        {0, -1},
                             {0.7f, 0.7f}, {-0.7f, 0.7f}, {0.7f, -0.7f}, {-0.7f, -0.7f}};
    return std::ranges::all_of(kAround, [&](Vec2 way) {
        return isDry(
            Vec2{area.middle.x + way.x * area.half.x, area.middle.y + way.y * area.half.y});
    });
}

bool Soil::isDry(Vec2 place) const {
    constexpr float kSunk = 10;
    return std::ranges::any_of(lands_, [&](const ShapeInstance& land) {
        return std::abs(place.x - land.position.x) < land.scale.x / 2 &&
               std::abs(place.y - land.position.z) < land.scale.z / 2 &&
               land.position.y - shoreDrop(land, place.x, place.y) > level_ - kSunk;
    });
}

bool Soil::isFree(const Area& area) const {
    return std::ranges::none_of(free_, [&](const Area& kept) {
        const float x = (area.middle.x - kept.middle.x) / (kept.half.x + area.half.x),
                    z = (area.middle.y - kept.middle.y) / (kept.half.y + area.half.y);
        return x * x + z * z < 1;
    });
}
