#pragma once
// What an object looks like: solids in flat colours. A part is one line of text:
//     box 40 20 60 at 0 10 0 turn 0 45 0 #b9a15c taper 0.2
// kind and size, then, where needed, place, angles, colour (with alpha: #rrggbbaa), how much
// narrower the top is, and "glow 1" for what shines by itself. Kinds: box, sphere, cylinder, cone,
// plane, ground, water, ribbon (a band of light along z that always shows its face).
#include <memory>

#include "engine/picture/frame.h"
#include "engine/visuals/visual.h"

struct ModelPart {
    ShapeKind kind = ShapeKind::box;
    Vec3 size{1, 1, 1}, place;
    Quat turn;
    Colour colour{0.7f, 0.7f, 0.7f, 1};
    float taper = 0, glow = 0;
};

// Throws a std::invalid_argument that says what is wrong with the line.
ModelPart readModelPart(std::string_view line);
// Of assets/models; throws the same when there is none of that name.
std::shared_ptr<const std::vector<ModelPart>> modelNamed(World& world, std::string_view name);

// Where a model stands, and what the picture gets of it there.
struct ModelPlace {
    Vec3 position;
    Quat rotation;
    Vec3 scale{1, 1, 1};
    Colour colour{1, 1, 1, 1};
    uint8_t layer = 0;
};
ShapeInstance solidAt(const ModelPlace& place, const ModelPart& part);
RibbonInstance ribbonAt(const ModelPlace& place, const ModelPart& part);

class Model final : public Visual {
public:
    std::string name;                // of a model in assets/models, or
    std::vector<std::string> parts;  // its own
    Colour colour{1, 1, 1, 1};       // all parts are tinted with it

    Model() : Visual(model) {}
    static void expose(Exposed<Model>& values) {
        values.all<&Model::name, &Model::parts, &Model::colour>();
    }

    const std::vector<ModelPart>& shapes() const { return shapes_ ? *shapes_ : prepared(); }
    float radius() const { return shapes(), radius_; }  // of a ball around all parts, unscaled
    bool isSeenBy(const std::vector<class Camera*>& cameras) const;
    bool wasSeen = false;  // in the last frame; kept for objects whose visibility is watched

private:
    using Shapes = std::vector<ModelPart>;
    const Shapes& prepared() const;

    mutable std::shared_ptr<const Shapes> shapes_;
    mutable float radius_ = 0;
};
