// A laser beam that grows, burns for a while, shrinks and rests, again and again.
#include "engine/sound/source.h"
#include "graph/library.h"

namespace {
class LASER final : public LogicGraph {
public:
    LASER();

    ObjectRef z_Start;            // the beam's ray starts here
    float DIST = 0;               // to what stops it; 0: nothing does
    ObjectRef z_RayEND;           // the ray ends here
    float DAMAGE_RATE = 0.5f;     // seconds between two hits
    float time_to_armed = 0.5f;   // seconds it grows
    float LIFE_TIME = 1;          // seconds it burns
    float LASER_WHIGHT = 20;      // full width
    float DEATH_TIME = 1;         // seconds it rests
    float FIRST_START_TIME = 1;   // seconds before the first beam, when it repeats
    ObjectRef z_End;              // the glow where the beam hits
    float time_to_END = 0.1f;     // seconds it shrinks
    float GLOBAL_LIFE_TIME = 20;  // seconds after which it isn't repeated any more
    bool CYCLE = true;            // false: one beam, and it is gone
    ObjectRef z_Body;             // the beam: x is its width, y its length

    EXPOSE(z_Start, DIST, z_RayEND, DAMAGE_RATE, time_to_armed, LIFE_TIME, LASER_WHIGHT, DEATH_TIME,
           FIRST_START_TIME, z_End, time_to_END, GLOBAL_LIFE_TIME, CYCLE, z_Body)

private:
    void begin();
    void grow();
    void burn();
    void shrink();
    void rest();
    void repeat();
    void leave();
    void aim();
    void setVolume(float volume);
    void switchSound(bool on);

    bool burning_ = false, old_ = false;
    float width_ = 0;
    TimedGate hurts_{*this};
    Interpolate<float> growth_, shrinking_, fading_;
    Delay burningTime_{*this, [this] { shrink(); }};
    Delay restingTime_{*this, [this] { repeat(); }};
    Delay firstWait_{*this, [this] { grow(); }};
    Delay life_{*this, [this] { old_ = true; }};
};

const GraphType<LASER> type{"LASER"};

constexpr float kFarthest = 3000;

LASER::LASER()
    : growth_(*this,
              {.bound = [this](float width) { width_ = width; }, .finished = [this] { burn(); }}),
      shrinking_(*this, {.bound = [this](float width) { width_ = width; },
                         .finished = [this] { rest(); }}),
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

void LASER::rest() {
    if (!CYCLE) return leave();
    restingTime_.begin(DEATH_TIME);
}

void LASER::repeat() {
    if (old_) return leave();
    grow();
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
}  // namespace
