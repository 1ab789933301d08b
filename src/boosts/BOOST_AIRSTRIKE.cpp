#include "boosts/BOOST_AIRSTRIKE.h"

#include "boosts/strike_damage.h"
#include "core/GlobalVariables.h"
#include "graph/library.h"

static const GraphType<BOOST_AIRSTRIKE> type{"BOOST_AIRSTRIKE"};

BOOST_AIRSTRIKE::BOOST_AIRSTRIKE()
    : slowDown_(*this, {.bound = [this](float scale) { slow_.set(scale); },
                        .finished = [this] { aimingTime_.begin(AIMING_TIME); }}),
      flight_(*this, {.changed = [this](Vec3 place) { setLocalPosition(BOMBER, place); },
                      .finished = [this] { strike(); }}),
      speedUp_(*this, {.bound = [this](float scale) { slow_.set(scale); },
                       .finished = [this] { destroy(own(), DESTROY_DELAYED); }}) {
    onStart([this] { begin(); });
    onPerFrame([this] { aim(); });
}

void BOOST_AIRSTRIKE::begin() {
    CURENT_DAMAGE = strikeDamage(*this, UPGRADE_DATA, "AIR_STRIKE");
    write(DAMAGER, &GlobalVariables::Damage, CURENT_DAMAGE);
    slowDown_.begin(1, timeScale, 0.2f, {.smooth = true});
}

void BOOST_AIRSTRIKE::aim() {
    if (aiming_) setLocalPosition(own(), {localPositionOf(helicopter_).x, 0, 0});
}

void BOOST_AIRSTRIKE::fly() {
    aiming_ = false;
    flight_.begin({}, {0, 0, 1300}, BOMBER_FLIGHT_TIME);
}

void BOOST_AIRSTRIKE::strike() {
    destroy(AIM_LINE);
    destroy(BOMBER);
    switchOn(EXPLfx, Depth::withDescendants);
    switchOn(DAMAGER, Depth::withDescendants);
    destroy(DAMAGER, 0.1f);
    speedUp_.begin(timeScale, 1, DESTROY_DELAYED, {.smooth = true});
}
