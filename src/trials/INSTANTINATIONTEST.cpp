// A tap sets another sphere where it was aimed at.
#include "engine/camera.h"
#include "engine/input.h"
#include "engine/visuals/model.h"
#include "graph/library.h"

namespace {
class INSTANTINATIONTEST final : public LogicGraph {
public:
    INSTANTINATIONTEST() {
        onKeys([this] {
            if (input().wentDown(key::pointer))
                aim_ = pointerRay(*this, ownerOn<Camera>(camera_), 1, 1111111).point;
            if (input().wasReleased(key::pointer) && sphere_) copy();
        });
    }

private:
    void copy() {  // what can be seen of it
        SceneObject& made = world().create(nameOf(sphere_) + " copy");
        setPosition(made, aim_);
        setScale(made, scaleOf(sphere_));
        const Model* model = ownerOn<Model>(sphere_);
        if (!model) return;
        auto& shown = world().add<Model>(made);
        shown.name = model->name;
        shown.parts = model->parts;
        shown.colour = model->colour;
    }

    Vec3 aim_;
    NamedObject camera_{*this, "Main Camera"}, sphere_{*this, "Sphere"};
};

const GraphType<INSTANTINATIONTEST> type{"INSTANTINATIONTEST"};
}  // namespace
