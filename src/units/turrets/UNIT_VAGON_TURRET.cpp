// The steel turret of a wagon, a platform or a boss: it can't be shot, and goes with what carries
// it.
#include "units/turrets/WagonTurret.h"

namespace {
class UNIT_VAGON_TURRET final : public WagonTurret {
public:
    UNIT_VAGON_TURRET() : WagonTurret(kept) {
        onPerFrame([this] { track(); });
    }

    bool GunADD_animation = false;  // the gun's clips or states begin with its first shot

    static void expose(Exposed<UNIT_VAGON_TURRET>& values) {
        exposeShared(values);
        values.all<&UNIT_VAGON_TURRET::GunADD_animation>();
    }

private:
    void shoot() override {
        if (GunADD_animation && !std::exchange(gunMoves_, true))
            switchComponent(z_GUN, "Animator", true);
        WagonTurret::shoot();
    }

    bool gunMoves_ = false;
};

const GraphType<UNIT_VAGON_TURRET> type{"UNIT_VAGON_TURRET"};
}  // namespace
