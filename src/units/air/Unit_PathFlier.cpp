// An aircraft that flies along a path. Whoever rams it brings it down, as a jet.
#include "units/ground/Unit_CAR.h"

namespace {
class Unit_PathFlier final : public Unit_CAR {
    Verdict judge(ObjectRef by) const override { return fallsWhenRammed(by); }
};

const GraphType<Unit_PathFlier> type{"Unit_PathFlier"};
}  // namespace
