// The coins that a hit on the escorted ship has cost: a red number that swells and fades.
#include "engine/visuals/widgets.h"
#include "graph/library.h"

namespace {
class CARIER_DAMAGE final : public LogicGraph {
public:
    CARIER_DAMAGE() {
        onStart([this] {
            number_ = firstChild(own());
            growth_.begin({1, 1, 1}, {2, 2, 2}, 0.5f);
            fadeIn_.begin(0, 1, 0.2f, {.smooth = true});
        });
    }
    static void expose(Exposed<CARIER_DAMAGE>&) {}

private:
    void resize(Vec3 size) { setScale(own(), size); }
    void colour(float alpha) { write(number_, &Label::colour, Colour{254 / 255.f, 0, 0, alpha}); }

    ObjectRef number_;
    Interpolate<Vec3> lastGrowth_{
        *this,
        {.bound = [this](Vec3 size) { resize(size); },
         .finished = [this] { switchOff(own(), Depth::withDescendants); }}};
    Interpolate<float> fadeIn_{
        *this,
        {.bound = [this](float alpha) { colour(alpha); },
         .finished = [this] { fadeOut_.begin(1, 0, 0.8f, {.smooth = true}); }}};
    Interpolate<float> fadeOut_{*this, {.bound = [this](float alpha) { colour(alpha); }}};
    Interpolate<Vec3> growth_{*this,
                              {.bound = [this](Vec3 size) { resize(size); },
                               .finished =
                                   [this] {
                                       lastGrowth_.begin({2, 2, 2}, {3, 3, 3}, 0.5f);
                                   }}};
};

const GraphType<CARIER_DAMAGE> type{"CARIER_DAMAGE"};
}  // namespace
