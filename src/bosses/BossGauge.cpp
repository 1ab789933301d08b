// One bar for a boss of many parts: what is left of all of them together. It appears with the first
// hit and goes with the last part, or with the victory. Of the parts' own bars only that of the
// part under fire is seen.
#include <algorithm>

#include "core/StageOutcome.h"
#include "engine/component.h"
#include "engine/variables.h"
#include "graph/library.h"

namespace {
class BossGauge final : public LogicGraph {
public:
    BossGauge() {
        onStart([this] { gather(); });
    }

    ObjectList PARTS;  // the boss, or its groups: all with health in them counts
    ObjectRef BAR;     // waits switched off, with
    ObjectRef FILL;    // what shrinks from 1 to 0

    EXPOSE(PARTS, BAR, FILL)

private:
    struct Part {
        ObjectRef object;
        const int* health;  // of the object's own graph, which lives as long as it
        int seen = *health;
        Vec3 barSize{};  // while its bar is hidden
    };
    void gather();
    void count(ObjectRef object);
    void look();
    void underFire(ObjectRef part);
    static void showBar(Part& part, bool on);

    std::vector<Part> parts_;
    int full_ = 0, shown_ = 0;
    ObjectRef underFire_;
    StageOutcome outcome_{*this};
    Delay again_{*this, [this] { look(); }};
    Delay calm_{*this, [this] { underFire_ = {}; }};
};

const GraphType<BossGauge> type{"BossGauge"};

constexpr float kLeast = 0.05f;  // still seen: the boss fights on

void BossGauge::gather() {
    for (const ObjectRef& group : PARTS) count(group);
    for (const Part& part : parts_) full_ += *part.health;
    shown_ = full_;
    if (full_ > 0)
        look();
    else
        tellMissing(*this, "parts with health");
}

void BossGauge::count(ObjectRef object) {
    if (!object) return;
    for (const auto& component : object->components())
        for (const char* name : {"Health", "HEALTH"})
            if (const Variable* found = component->type().variables()->find(name);
                found && found->kind == ValueKind::integer)
                parts_.push_back({object, static_cast<int*>(found->in(component->valuesOwner()))});
    for (const ObjectRef& child : childrenOf(object)) count(child);
}

void BossGauge::look() {
    int left = 0;
    for (Part& part : parts_) {
        if (!part.object) continue;
        left += std::max(0, *part.health);
        if (std::exchange(part.seen, *part.health) > *part.health) underFire(part.object);
    }
    if (outcome_.won()) left = 0;  // some guns outlive their boss
    if (std::exchange(shown_, left) != left) {
        const float part = static_cast<float>(left) / static_cast<float>(full_);
        setScale(FILL, {std::max(part, kLeast), 1, 1});
        switchObject(BAR, left > 0, Depth::withDescendants);
    }
    if (left > 0) again_.begin(0.1f);
}

// Where two are hit in turn, the first keeps its bar until it is left alone.
void BossGauge::underFire(ObjectRef part) {
    if (underFire_ && underFire_ != part) return;
    calm_.begin(0.8f);
    if (std::exchange(underFire_, part) == part) return;
    for (Part& other : parts_)
        if (other.object) showBar(other, other.object == part);
}

void BossGauge::showBar(Part& part, bool on) {
    for (const ObjectRef& bar : childrenOf(part.object)) {
        if (!childTagged(bar, "hp")) continue;
        const bool hidden = part.barSize != Vec3{};
        if (hidden != on) continue;
        const Vec3 size = on ? part.barSize : Vec3{};
        part.barSize = on ? Vec3{} : scaleOf(bar);
        setScale(bar, size);
    }
}
}  // namespace
