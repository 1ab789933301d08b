// Pulls a coin to the helicopter, gently at first, then ever faster.
#include "graph/library.h"

namespace {
class COME_TO_ME final : public LogicGraph {
public:
    COME_TO_ME() {
        onPerFrame([this] { follow(); });
    }
    static void expose(Exposed<COME_TO_ME>&) {}

private:
    void follow() {
        if (following_)
            pull_.begin(pull_.value(), positionOf(helicopter_), strength_.value());
        else if (!std::exchange(waiting_, true))
            wait_.begin(world().random.between(0.f, 0.5f));
    }
    void setOff() {
        following_ = true;
        pull_.begin(positionOf(own()), positionOf(own()), 0);
        strength_.begin(0, 20, 2, {.smooth = true});
    }

    NamedObject helicopter_{*this, "Helic"};
    bool waiting_ = false, following_ = false;
    Ease<Vec3> pull_{*this, {.bound = [this](Vec3 place) { setPosition(own(), place); }}};
    Delay wait_{*this, [this] { setOff(); }};
    Interpolate<float> strength_{*this, {}};
};

const GraphType<COME_TO_ME> type{"COME_TO_ME"};
}  // namespace
