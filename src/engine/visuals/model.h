#pragma once
// What an object looks like: solids in flat colours.
#include <memory>

#include "engine/picture/frame.h"
#include "engine/visuals/model_parts.h"
#include "engine/visuals/visual.h"

// Where a model stands, and what the picture gets of it there.
struct ModelPlace {
    Vec3 position;
    Quat rotation;
    Vec3 scale{1, 1, 1};
    Colour colour{1, 1, 1, 1};
    uint8_t layer = 0;
    bool aboveSmoke = false, belowMarks = false, facesCamera = false, shadow = true;
};
ShapeInstance solidAt(const ModelPlace& place, const ModelPart& part);
RibbonInstance ribbonAt(const ModelPlace& place, const ModelPart& part);

class Model final : public Visual {
public:
    std::string name;                // of a model in assets/models, or
    std::vector<std::string> parts;  // its own
    Colour colour{1, 1, 1, 1};       // all parts are tinted with it
    bool aboveSmoke = false;         // what must always be seen
    bool belowMarks = false;         // though not over health bars
    bool facesCamera = false;        // each part shows its upper side, however the object turns
    bool shadow = true;              // whether it throws one
    float ashen = 0;                 // a wreck: how much it looks like the ground below it

    Model() : Visual(model) {}
    EXPOSE(name, parts, colour, aboveSmoke, belowMarks, facesCamera, shadow, ashen)

    const ModelParts& shapes() const { return shapes_ ? *shapes_ : prepared(); }
    float radius() const {  // of a ball around all parts, unscaled
        shapes();
        return radius_;
    }
    bool isSeenBy(const std::vector<class Camera*>& cameras) const;
    bool wasSeen = false;  // in the last frame; kept for objects whose visibility is watched

private:
    const ModelParts& prepared() const;

    mutable std::shared_ptr<const ModelParts> shapes_;
    mutable float radius_ = 0;
};
