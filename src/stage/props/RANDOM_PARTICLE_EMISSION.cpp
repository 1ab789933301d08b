// Sets about half of the effects it sits on going.
#include "engine/visuals/particles.h"
#include "graph/library.h"

namespace {
class RANDOM_PARTICLE_EMISSION final : public LogicGraph {
public:
    RANDOM_PARTICLE_EMISSION() {
        onStart([this] {
            if (world().random.between(1, 2) == 2) write(own(), &ParticleSystem::rate, 100.f);
        });
    }
};

const GraphType<RANDOM_PARTICLE_EMISSION> type{"RANDOM_PARTICLE_EMISSION"};
}  // namespace
