// A landing pad of a wagon: when the wagon wakes, a unit comes flying from far ahead.
#include "graph/library.h"

namespace {
class UNIT_VAGON_TURRET_SPAWN final : public LogicGraph {
public:
    UNIT_VAGON_TURRET_SPAWN() {
        onStart([this] { send(); });
    }

    std::string SPAWN_UNIT;  // in "TRAIN_VAGONS"

    EXPOSE(SPAWN_UNIT)

private:
    void send() {
        const Vec3 place = positionOf(own());
        const ObjectRef unit = spawnAt(*this, "TRAIN_VAGONS", SPAWN_UNIT,
                                       {place.x, 0, place.z + 1000}, {}, {}, SPAWN_UNIT);
        if (!contains(SPAWN_UNIT, "H05")) setAngles(unit, {0, 180, 0});
    }
};

const GraphType<UNIT_VAGON_TURRET_SPAWN> type{"UNIT_VAGON_TURRET_SPAWN"};
}  // namespace
