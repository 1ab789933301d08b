#include "engine/visuals/particles.h"

#include "engine/world.h"

static const PlainComponent<ParticleSystem> type{"particles"};

void ParticleSystem::enable() {
    Visual::enable();
    seenBefore_ = false;
    bursts_ = playing_ ? 1 : 0;
}

void ParticleSystem::emit(const SingleParticle& particle) {
    askedFor_++;
    last_ = particle;
    if (enabled() && !world().options().headless) waiting_.push_back(particle);
}

void ParticleSystem::playAll(SceneObject& object) {
    if (auto* system = object.component<ParticleSystem>()) system->play();
    object.eachBelow([](SceneObject& below) {
        if (auto* system = below.component<ParticleSystem>()) system->play();
    });
}

void ParticleSystem::stopAll(SceneObject& object) {
    if (auto* system = object.component<ParticleSystem>()) system->stop();
    object.eachBelow([](SceneObject& below) {
        if (auto* system = below.component<ParticleSystem>()) system->stop();
    });
}
