#include "core/SlowMotion.h"

#include "engine/world.h"

namespace {
// Of the whole world: what all slow motions together make of the clock.
class StageSpeed {
public:
    explicit StageSpeed(World& world) : world_(world) {
        world.addSystem([this] { apply(); });
    }
    void endScene() {
        endedScene_ = world_.sceneCount();
        clock_.end();
    }

    Held<float> scale = 1;

private:
    void apply() {
        const bool ended = endedScene_ == world_.sceneCount();
        const float now = ended ? 1.f : float(scale);
        if (now < 1)
            clock_.begin(world_.clock, now);
        else
            clock_.end();
    }

    World& world_;
    ClockHold clock_;
    int endedScene_ = -1;
};
}  // namespace

void SlowMotion::set(float scale) { hold_.begin(graph_.world().shared<StageSpeed>().scale, scale); }

void SlowMotion::endAll(World& world) { world.shared<StageSpeed>().endScene(); }
