#pragma once
// Where a scenery can grow: on dry land, and not in what is to stay free.
#include <span>
#include <vector>

#include "engine/picture/frame.h"

class SceneObject;

// Half of what it takes up from side to side, and ahead.
Vec2 halfExtent(const ShapeInstance& shape);

class Soil {
public:
    explicit Soil(const SceneObject& scenery);

    // Whether a thing of these shapes can stand at that height.
    bool bears(std::span<const ShapeInstance> thing, float height) const;
    void keepFree(std::span<const ShapeInstance> thing);

private:
    struct Area {
        Vec2 middle, half;
    };
    static Area areaOf(const ShapeInstance& shape);
    bool isDry(const Area& area) const;  // all around its edge
    bool isDry(Vec2 place) const;
    bool isFree(const Area& area) const;

    float level_;                       // of the scenery
    std::vector<ShapeInstance> lands_;  // none where no shore is near that level
    std::vector<Area> free_;            // ponds and the like
};
