// The aircraft of stage 8: one graph under two names, for scene data.
#include "bosses/aircraft/GunAircraft.h"

namespace {
class BOSS_FINAL final : public GunAircraft {
public:
    static void expose(Exposed<BOSS_FINAL>& values) { exposeShared(values); }
};

class BIG_BOSS_CAR_PART final : public GunAircraft {
public:
    static void expose(Exposed<BIG_BOSS_CAR_PART>& values) { exposeShared(values); }
};

const GraphType<BOSS_FINAL> last{"BOSS_FINAL"};
const GraphType<BIG_BOSS_CAR_PART> others{"BIG_BOSS_CAR_PART"};
}  // namespace
