// Pulls a coin to the helicopter, in a curve, gently at first, then ever faster.
#include <algorithm>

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
            pull_.begin(pull_.value(), goal(), strength_.value());
        else if (!std::exchange(waiting_, true))
            wait_.begin(world().random.between(0.f, 0.5f));
    }
    // Beside the helicopter until the pull is strong.
    Vec3 goal() const {
        constexpr float kStraight = 7;  // the strength from which on it flies straight
        const float aside = std::max(0.f, 1 - strength_.value() / kStraight);
        return positionOf(helicopter_) + aside_ * aside;
    }
    // Many arrive at once: they get smaller, so that the helicopter stays in sight.
    void arriveAt(Vec3 place) {
        constexpr float kNear = 130, kSmallest = 0.4f;
        const float away = length(positionOf(helicopter_) - place) / kNear;
        const float size = std::clamp(away, kSmallest, 1.f);
        setPosition(own(), place);
        setScale(own(), {size, size, size});
    }
    void setOff() {
        following_ = true;
        aside_ = {world().random.between(-110.f, 110.f), 0, 0};
        pull_.begin(positionOf(own()), positionOf(own()), 0);
        strength_.begin(0, 20, 2, {.smooth = true});
    }

    NamedObject helicopter_{*this, "Helic"};
    bool waiting_ = false, following_ = false;
    Vec3 aside_;
    Ease<Vec3> pull_{*this, {.bound = [this](Vec3 place) { arriveAt(place); }}};
    Delay wait_{*this, [this] { setOff(); }};
    Interpolate<float> strength_{*this, {}};
};

const GraphType<COME_TO_ME> type{"COME_TO_ME"};
}  // namespace
