#include "projectiles/LASER.h"

#include "engine/sound/source.h"
#include "graph/library.h"

static const GraphType<LASER> type{"LASER"};

constexpr float kFarthest = 3000;

LASER::LASER()
    : growth_(*this,
              {.bound = [this](float width) { width_ = width; }, .finished = [this] { burn(); }}),
      shrinking_(*this, {.bound = [this](float width) { width_ = width; },
                         .finished = [this] { CYCLE ? restingTime_.begin(DEATH_TIME) : leave(); }}),
      fading_(*this, {.bound = [this](float volume) { setVolume(volume); },
                      .finished = [this] { switchSound(false); }}) {
    onStart([this] { begin(); });
    onPerFrame([this] { aim(); });
    onSignal("DESTROY", [this] { leave(); });
}

void LASER::begin() {
    setScale(z_Body, {});
    if (!CYCLE) return grow();
    life_.begin(GLOBAL_LIFE_TIME);
    firstWait_.begin(FIRST_START_TIME);
}

void LASER::grow() {
    growth_.begin(0, LASER_WHIGHT, time_to_armed, {.smooth = true});
    setVolume(1);
    switchSound(true);
}

void LASER::burn() {
    burning_ = true;
    burningTime_.begin(LIFE_TIME);
}

void LASER::shrink() {
    burning_ = false;
    shrinking_.begin(LASER_WHIGHT, 0, time_to_END, {.smooth = true});
    fading_.begin(1, 0, time_to_END, {.smooth = true});
}

void LASER::leave() { destroy(own()); }

// Every frame: the beam reaches to whatever stops it, and hurts there while it burns.
void LASER::aim() {
    const bool whole = z_Start && z_RayEND;
    const RayResult hit =
        whole ? ray(*this, z_Start, z_RayEND, maskOf(layer::laserStops)) : RayResult();
    DIST = hit.distance;
    setScale(z_Body, {width_, hit.object ? DIST : kFarthest, 10});
    const bool hurting = hit.object && burning_;
    setLocalPosition(z_End, {0, 0, hurting ? DIST : kFarthest});
    if (hurting && hurts_.pass(DAMAGE_RATE)) spawn(*this, "Bullets", "LASER_Damager", own());
}

void LASER::setVolume(float volume) { write(own(), &AudioSource::volume, volume); }
void LASER::switchSound(bool on) { switchComponent(own(), "AudioSource", on); }
