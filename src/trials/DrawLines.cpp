// Shows a path of five points in test scenes: its model is made of lines and marks. Without a model
// on its object there is nothing to see.
#include "engine/visuals/model.h"
#include "graph/library.h"

namespace {
class DrawLines final : public Component {
public:
    ObjectRef Start, WP01, WP02, WP03, WP04, WP05;
    float WPsize = 0;  // of the balls at both ends
    Vec3 WPsizeSmall;  // of the boxes between them

    EXPOSE(Start, WP01, WP02, WP03, WP04, WP05, WPsize, WPsizeSmall)

private:
    void start() override {
        auto* model = object().component<Model>();
        if (!model || anyMissing({Start, WP01, WP02, WP03, WP04, WP05})) return;
        auto& parts = model->parts;
        parts = {line(Start, WP01, "#0000ff"), ball(Start, "#0000ff"), line(WP04, WP05, "#ff0000"),
                 ball(WP05, "#ff0000")};
        for (const auto& [from, to] : {std::pair{WP01, WP02}, {WP02, WP03}, {WP03, WP04}})
            parts.push_back(line(from, to, "#00ff00"));
        for (const ObjectRef& point : {WP01, WP02, WP03, WP04})
            parts.push_back("box " + text(WPsizeSmall) + at(place(point)) + "#00ff00");
    }
    static std::string text(Vec3 v) {
        return toText(v.x) + " " + toText(v.y) + " " + toText(v.z) + " ";
    }
    Vec3 place(ObjectRef point) const { return object().toLocal(positionOf(point)); }
    static std::string at(Vec3 place) { return "at " + text(place); }
    std::string ball(ObjectRef point, const char* colour) const {
        const float wide = 2 * WPsize;
        return "sphere " + text({wide, wide, wide}) + at(place(point)) + colour;
    }
    std::string line(ObjectRef from, ObjectRef to, const char* colour) const {
        const Vec3 a = place(from), b = place(to);
        return "box " + text({1, 1, distance(a, b)}) + at((a + b) / 2) + "turn " +
               text(angles(facing(a, b))) + colour;
    }
};

const PlainComponent<DrawLines> type{"DrawLines"};
}  // namespace
