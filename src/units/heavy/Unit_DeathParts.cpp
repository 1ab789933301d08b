// Water that swallows what falls into it, with a splash.
#include "graph/library.h"

namespace {
class Unit_DeathParts final : public LogicGraph {
public:
    Unit_DeathParts() {
        const auto remember = [this](ObjectRef fallen) { fallen_ = fallen; };
        onContact({.begins =
                       [this](ObjectRef fallen) {
                           fallen_ = fallen;
                           splash_.at(fallen, "", "WaterWave");
                       },
                   .lasts = remember,
                   .ends = remember});
    }

private:
    ObjectRef fallen_;
    Spawner splash_{*this, [this](ObjectRef) { destroy(fallen_); }};
};

const GraphType<Unit_DeathParts> type{"Unit_DeathParts"};
}  // namespace
