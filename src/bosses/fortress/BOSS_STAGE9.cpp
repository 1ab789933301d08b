// The factory of stage 9, which floats in on its fans. Vehicles may belong to it.
#include "bosses/fortress/Fortress.h"

namespace {
class BOSS_STAGE9 final : public Fortress {
public:
    BOSS_STAGE9()
        : Fortress({"UNIT_VAGON_TURRET_Component", "UNIT_SPAWN_WAVES_Component",
                    "Unit_ForwardMove_Component", "Unit_CAR_Component"}) {}

    ObjectRef ANIM_CONT;  // what floats

    static void expose(Exposed<BOSS_STAGE9>& values) {
        exposeShared(values);
        values.all<&BOSS_STAGE9::ANIM_CONT>();
    }

private:
    void arrive() override { flight_.begin(ANIM_CONT, "FACTORY BOSS FLIGHT", {.speed = 0.5f}); }

    ClipPlay flight_{*this};
};

const GraphType<BOSS_STAGE9> type{"BOSS_STAGE9"};
}  // namespace
