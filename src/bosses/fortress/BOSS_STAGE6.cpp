// The prison of stage 6. While it opens up, the zone that wakes units gets wider.
#include "bosses/fortress/Fortress.h"

namespace {
class BOSS_STAGE6 final : public Fortress {
public:
    BOSS_STAGE6()
        : Fortress({"UNIT_VAGON_TURRET_Component", "UNIT_SPAWN_WAVES_Component",
                    "Unit_ForwardMove_Component"}) {}
    static void expose(Exposed<BOSS_STAGE6>& values) { exposeShared(values); }

private:
    void arrive() override { widening_.begin({1, 1, 1}, {2, 1, 1}, 7, {.smooth = true}); }

    NamedObject zone_{*this, "ActionZONE"};
    Interpolate<Vec3> widening_{*this, {.bound = [this](Vec3 scale) { setScale(zone_, scale); }}};
};

const GraphType<BOSS_STAGE6> type{"BOSS_STAGE6"};
}  // namespace
