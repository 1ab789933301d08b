#include "boosts/BOOST_SATELLITE.h"

#include "engine/sound/source.h"
#include "engine/visuals/particles.h"
#include "graph/library.h"

static const GraphType<BOOST_SATELLITE> type{"BOOST_SATELLITE"};

namespace {
constexpr Vec3 kClosed{0, 1, 1}, kOpen{1, 1, 1};
constexpr const char* kBurn = "";  // the signal of each hit
}  // namespace

BOOST_SATELLITE::BOOST_SATELLITE()
    : opening_(*this, {.bound = [this](Vec3 scale) { widen(scale); },
                       .finished = [this] { sendSignal(*this, kBurn); }}),
      closing_(*this,
               {.bound = [this](Vec3 scale) { widen(scale); }, .finished = [this] { vanish(); }}),
      soundFade_(*this,
                 {.bound = [this](float volume) { write(own(), &AudioSource::volume, volume); }}),
      effects_(*this, [](ObjectRef effect) { write(effect, &ParticleSystem::rate, 0); }) {
    onStart([this] { place(); });
    onLateStart([this] { open(); });
    onPhysicsStep([this] { follow(); });
    onSignal(kBurn, [this] { burn(); });
}

void BOOST_SATELLITE::place() {
    LIFE_TIME = entry(*this, UPGRADE_DATA, world().preferences().integer("SATELLITE"));
    widen(kClosed);
    followed_ = localPositionOf(helicopter_) + OFFSET;
    setLocalPosition(own(), followed_);
    works_ = true;
}

void BOOST_SATELLITE::open() {
    slowDown_.begin(1, timeScale, 0.2f, {.smooth = true});
    opening_.begin(kClosed, kOpen, 0.5f, {.smooth = true});
    for (const ObjectRef& effect : FX)
        if (!isActive(effect)) switchOn(effect, Depth::withDescendants);
    life_.begin(LIFE_TIME);
}

void BOOST_SATELLITE::widen(Vec3 scale) { setScale(ART, scale); }

void BOOST_SATELLITE::follow() {
    if (works_) follow_.begin(followed_, localPositionOf(helicopter_), DELTA);
}

void BOOST_SATELLITE::moveTo(Vec3 point) {
    followed_ = point;
    setLocalPosition(own(), point + OFFSET);
}

// Whatever stands in the beam is hit each time the beam comes back to the layer that hurts.
void BOOST_SATELLITE::burn() {
    setLayer(own(), layer::playerShots);
    burning_.begin(RATE / 2);
}

void BOOST_SATELLITE::pause() {
    setLayer(own(), layer::hidden);
    pausing_.begin(RATE / 2);
}

void BOOST_SATELLITE::goOn() {
    if (works_) sendSignal(*this, kBurn);
}

void BOOST_SATELLITE::close() {
    setLayer(own(), layer::hidden);
    works_ = false;
    closing_.begin(kOpen, kClosed, 0.5f, {.smooth = true});
    effects_.begin(FX);
    soundFade_.begin(1, 0, 0.5f);
    speedUp_.begin(0.2f);
}

void BOOST_SATELLITE::vanish() {
    switchOff(ART, Depth::withDescendants);
    destroy(own(), 5);
}
