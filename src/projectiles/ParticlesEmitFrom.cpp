// One emitter that lays the smoke of all rockets: it jumps from one to the next, frame by frame.
#include "engine/visuals/particles.h"
#include "graph/library.h"

namespace {
class ParticlesEmitFrom final : public LogicGraph {
public:
    ParticlesEmitFrom() {
        onPerFrame([this] { beginRound(); }, On::own);
    }
    EXPOSE(emitrate)

    float emitrate = 0;  // particles per second, while there is a rocket

private:
    void beginRound() {
        if (round_.running()) return;
        const ObjectList rockets = findTagged(*this, "rSmoke");
        write(own(), &ParticleSystem::rate, rockets.empty() ? 0 : emitrate);
        if (!rockets.empty()) round_.begin(rockets);
    }

    ForEach<ObjectRef> round_{*this, [this](const ObjectRef& rocket) {
                                  if (rocket) setPosition(own(), positionOf(rocket));
                              }};
};

const GraphType<ParticlesEmitFrom> type{"ParticlesEmitFrom"};
}  // namespace
