#include "boosts/BOOST_FLAYERS.h"

#include <algorithm>

#include "engine/visuals/particles.h"
#include "graph/library.h"

static const GraphType<BOOST_FLAYERS> type{"BOOST_FLAYERS"};

namespace {
constexpr float kLastSparks = 0.5f;  // seconds
}

BOOST_FLAYERS::BOOST_FLAYERS()
    : light_(
          *this,
          [](ObjectRef flare) {
              if (ownerOn<ParticleSystem>(flare)) ParticleSystem::playAll(*flare);
          },
          [this] { life_.begin(std::max(LIFE_TIME - kLastSparks, 0.f)); }),
      putOut_(*this,
              [](ObjectRef flare) {
                  if (ownerOn<ParticleSystem>(flare)) ParticleSystem::stopAll(*flare);
              }),
      closing_(*this, [this] {
          switchOff(triger, Depth::withDescendants);
          destroy(own(), 2);
      }) {
    onStart([this] { begin(); });
    onContact(triger, {.begins = [this](ObjectRef rocket) { blowUp(rocket); }});
}

void BOOST_FLAYERS::begin() {
    LIFE_TIME = entry(*this, UPGRADE_DATA, world().preferences().integer("FLAYERS"));
    light_.begin(PARTICLES);
}

void BOOST_FLAYERS::end() {
    putOut_.begin(PARTICLES);
    closing_.begin(kLastSparks);
}

void BOOST_FLAYERS::blowUp(ObjectRef rocket) {
    spawn(*this, "_explosions", "FLAYERS_EXPL", rocket);
    const ObjectRef holder = parentOf(rocket);
    destroy(holder && !isShared(holder) ? holder : rocket);
}

// Most shots hang below what all shots, all units or the player's whole frame hang below.
bool BOOST_FLAYERS::isShared(ObjectRef holder) const {
    if (holder == bullets_ || holder == frame_ || holder == units_) return true;
    for (ObjectRef above = own(); above; above = parentOf(above))
        if (above == holder) return true;
    return false;
}
