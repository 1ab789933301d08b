#pragma once
// Watches where the units of a flight are, as they are drawn: no boat on land, no tank in the
// water, nobody inside scenery or another unit, and no vehicle above the ground.
#include <map>
#include <string>
#include <vector>

#include "engine/picture/frame.h"
#include "engine/world.h"
#include "watch/origin.h"

class Camera;

class Places {
public:
    explicit Places(World& world) : world_(world) {}

    void look();  // after every frame
    WatchedFaults wrong() const;

private:
    struct Solid {
        ShapeInstance shape;
        std::string_view model;
        const SceneObject* object = nullptr;  // none: it belongs to the scenery
        const SceneObject* unit = nullptr;
    };
    using Solids = std::vector<const Solid*>;
    struct Ground {
        float height = -1e9f, water = -1e9f;  // of the highest surface, of the highest water
        std::string_view what;
        const Solid* solid = nullptr;
    };
    struct Origin {
        std::string text;
        Vec3 place;
    };
    struct Trouble {
        float first = 0, seconds = 0;
    };
    using Findings = std::map<std::string, int>;  // how many points are there

    void survey(const Camera& eye);
    void addModel(const class Model& model);
    void judge(const SceneObject& unit);
    bool isInside(Vec3 point, const SceneObject& unit, const Solid& solid) const;
    void stand(Vec3 foot, const SceneObject& unit, const Solids& near, Findings& found) const;
    Ground groundBelow(Vec3 point, const Solids& near) const;
    bool belongTogether(const SceneObject& a, const SceneObject& b) const;

    World& world_;
    double nextLook_ = 0;
    std::vector<Solid> solids_;           // in the picture
    std::vector<ShapeInstance> lands_;    // and waters
    std::map<uint32_t, Origin> origins_;  // of units, by their age
    std::map<std::pair<uint32_t, std::string>, Trouble> troubles_;
};
