// What runs on rails: it goes aside and turns where they do. The bends are the children of the
// scene's "RAILS" in the order of the way, each of them with a child "End"; between them it is
// straight.
#include <algorithm>
#include <cmath>
#include <numbers>

#include "graph/library.h"

namespace {
class OnRails final : public LogicGraph {
public:
    OnRails() {
        onStart([this] { learnWay(); });
        onPerFrame([this] { follow(); });
    }

private:
    struct Bend {
        Vec3 from, to;
    };
    void learnWay();
    void follow();

    NamedObject rails_{*this, "RAILS"};
    std::vector<Bend> bends_;
    size_t bend_ = 0;  // the last one that it has come to, or the first
};

const GraphType<OnRails> type{"OnRails"};

void OnRails::learnWay() {
    for (const ObjectRef& bend : childrenOf(rails_))
        bends_.push_back({positionOf(bend), positionOf(childNamed(bend, "End"))});
}

void OnRails::follow() {
    if (bends_.empty()) return;
    const Vec3 place = positionOf(own());
    while (bend_ + 1 < bends_.size() && bends_[bend_ + 1].from.z <= place.z) bend_++;
    const auto& [from, to] = bends_[bend_];
    const float length = to.z - from.z, aside = to.x - from.x;
    const float part = std::clamp((place.z - from.z) / length, 0.f, 1.f);
    const float slope = aside / length * 6 * part * (1 - part);
    setPosition(own(), {from.x + aside * part * part * (3 - 2 * part), place.y, place.z});
    setAngles(own(), {0, std::atan(slope) * 180 / std::numbers::pi_v<float>, 0});
}
}  // namespace
