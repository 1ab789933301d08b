// The mine layer: it dives into the picture, sweeps from side to side and drops its mines, and
// makes off after a while.
#include "combat/FlyOff.h"
#include "combat/guns.h"
#include "combat/units.h"

namespace {
class UNIT_H05 final : public LogicGraph, public DeathValues {
public:
    UNIT_H05();

    int HEALTH = 0;
    std::string MINE_TYPE;  // in "_Units"
    WatchedObject Z_COLLIDER{*this};
    ObjectRef Z_MESH, Z_GUN;
    float TIME_TO_SHOW = 0;     // seconds that it flies in
    float SHOW_OFFSET = 0;      // z of its way, in the player's frame
    float ROTATION_ANGLE = 35;  // degrees that it leans
    float TIME_TO_STRAFE = 5;   // seconds from side to side
    float SHOOT_DELAY = 0.5f;   // seconds between two mines
    float LIFE_TIME = 20;       // seconds until it makes off

    EXPOSE(HEALTH, COUNT_UNIT, Bonus, Bonus_COUNT, DeathExplosionType, MINE_TYPE, Z_COLLIDER,
           Z_MESH, Z_GUN, TIME_TO_SHOW, SHOW_OFFSET, ROTATION_ANGLE, TIME_TO_STRAFE, SHOOT_DELAY,
           LIFE_TIME, uGround, uAir, uWater)

private:
    void begin();
    void ready();
    void frame();

    void flyIn();
    void sweep();
    void lean();
    void straighten();
    void leanAgain();
    void dropMine();
    void makeOff();

    NamedObject frame_{*this, "_PlayerControls"};
    float side_ = 0, lean_ = 0;  // where its sweeps begin; degrees of the next lean
    bool flying_ = false, inAction_ = false, leaving_ = false;

    Life life_{
        *this,
        Z_COLLIDER,
        HEALTH,
        {.ready = [this] { ready(); },
         .flashing = [this] { return ObjectList{Z_MESH}; },
         .judge = [this](ObjectRef) { return inAction_ ? Verdict::damage : Verdict::ignore; },
         .score = 10,
         .leave = [this] { destroy(own()); }}};
    Interpolate<Vec3> flyingIn_{*this,
                                {.bound = [this](Vec3 place) { setLocalPosition(own(), place); },
                                 .finished =
                                     [this] {
                                         sendSignal(*this, "ACTION");
                                         inAction_ = true;
                                     }}};
    Interpolate<Vec3> sweeping_{*this,
                                {.bound = [this](Vec3 place) { setLocalPosition(own(), place); }}};
    Interpolate<float> levelling_{*this,
                                  {.bound = [this](float degrees) { roll(Z_MESH, degrees); }}};
    Interpolate<float> leaning_{*this,
                                {.bound = [this](float degrees) { roll(Z_MESH, degrees); },
                                 .finished = [this] { straighten(); }}};
    Interpolate<float> straightening_{*this,
                                      {.bound = [this](float degrees) { roll(Z_MESH, degrees); },
                                       .finished = [this] { leanAgain(); }}};
    Delay nextMine_{*this, [this] { dropMine(); }};
    Delay stay_{*this, [this] { makeOff(); }};
    FlyOff away_{*this, {.speed = 5000, .speedUp = 5, .turn = 35}};
};

const GraphType<UNIT_H05> type{"UNIT_H05"};

constexpr float kFarSide = 500, kSide = 230, kHeight = 400;  // in the player's frame

UNIT_H05::UNIT_H05() {
    onStart([this] { begin(); });
    onSignal("SHOW", [this] { flyIn(); });
    onSignal("ACTION", [this] {
        nextMine_.begin(SHOOT_DELAY);
        sweep();
    });
    onSignal("LIFE TIME", [this] { stay_.begin(LIFE_TIME); });
    onPerFrame([this] { frame(); });
}

void UNIT_H05::begin() {
    if (!Z_MESH) tellMissing(*this, "its body Z_MESH");
    if (!Z_COLLIDER) tellMissing(*this, "its collider Z_COLLIDER");
    if (!Z_GUN) tellMissing(*this, "its chute Z_GUN");
    setParent(own(), frame_);
    life_.begin();
}

void UNIT_H05::ready() {
    sendSignal(*this, "SHOW");
    sendSignal(*this, "LIFE TIME");
    flying_ = true;
}

void UNIT_H05::flyIn() {
    const bool right = localPositionOf(own()).x > 0;
    side_ = right ? -kSide : kSide;
    lean_ = right ? -ROTATION_ANGLE : ROTATION_ANGLE;
    flyingIn_.begin({right ? kFarSide : -kFarSide, kHeight, SHOW_OFFSET}, {side_, 0, SHOW_OFFSET},
                    TIME_TO_SHOW, {.smooth = true});
    levelling_.begin(lean_, 0, TIME_TO_SHOW, {.smooth = true});
}

void UNIT_H05::sweep() {
    sweeping_.begin({side_, 0, SHOW_OFFSET}, {-side_, 0, SHOW_OFFSET}, TIME_TO_STRAFE,
                    {.smooth = true, .pingPong = true});
    lean();
}

void UNIT_H05::lean() { leaning_.begin(0, lean_, TIME_TO_STRAFE / 2, {.smooth = true}); }
void UNIT_H05::straighten() {
    straightening_.begin(lean_, 0, TIME_TO_STRAFE / 2, {.smooth = true});
}
void UNIT_H05::leanAgain() {
    lean_ = -lean_;
    if (!leaving_) lean();
}

// One more mine falls when it is on its way out.
void UNIT_H05::dropMine() {
    spawn(*this, "_Units", MINE_TYPE, Z_GUN);
    if (!leaving_) nextMine_.begin(SHOOT_DELAY);
}

void UNIT_H05::makeOff() {
    leaving_ = true;
    sweeping_.stop();
    leaning_.stop();
    straightening_.stop();
    away_.begin();
}

void UNIT_H05::frame() {
    if (!flying_) return;
    life_.bar().level();
    away_.frame();
}
}  // namespace
