#include "boosts/BOOST_DRONES.h"

#include "core/GlobalVariables.h"
#include "core/_SOUND_COLLECTION.h"
#include "graph/library.h"
#include "player/PlayerControls.h"

static const GraphType<BOOST_DRONES> type{"BOOST_DRONES"};

BOOST_DRONES::BOOST_DRONES()
    : firstLeaves_(*this, {.bound = [this](Vec3 way) { D1_OFFSET += way; }}),
      secondLeaves_(*this, {.bound = [this](Vec3 way) { D2_OFFSET += way; }}),
      letsGo_(*this, {.bound = [this](float rate) { DRONES_DELTA = rate; },
                      .finished = [this] { destroy(own()); }}) {
    onStart([this] { begin(); });
    onPerFrame([this] { follow(); });
}

void BOOST_DRONES::begin() {
    LIFE_TIME = entry(*this, UPGRADE_DATA, world().preferences().integer("DRONES"));
    life_.begin(LIFE_TIME);
    fireOrLeave();
}

void BOOST_DRONES::follow() {
    follow_.begin(follow_.value(), localPositionOf(D_LOCATOR), DRONES_DELTA);
}

void BOOST_DRONES::place(Vec3 followed) {
    setLocalPosition(D1, followed + D1_OFFSET);
    setLocalPosition(D2, followed + D2_OFFSET);
    const Vec3 heading{0, anglesOf(helicopter_).y, 0};
    setAngles(D1, heading);
    setAngles(D2, heading);
}

void BOOST_DRONES::fireOrLeave() {
    if (timeIsUp_) return leave();
    const ObjectRef aim = read(master(), &PlayerControls::Aim);
    if (!aim) return aimWait_.begin(0.2f);
    fireAt(positionOf(aim));
    reload_.begin(GUN_SHOOT_INTERVAL);
}

void BOOST_DRONES::fireAt(Vec3 point) {
    sound_.random(master(), read(system_, &SOUND_COLLECTION::MG),
                  read(system_, &SOUND_COLLECTION::MG_Volume));
    shoot(G1, point);
    shoot(G2, point);
}

void BOOST_DRONES::shoot(ObjectRef muzzle, Vec3 point) {
    const ObjectRef bullet = spawnAt(*this, "", BULET_TYPE, positionOf(muzzle), {}, bullets_);
    write(bullet, &GlobalVariables::Damage, GUN_DAMAGE);
    face(bullet, point);
    turnBy(bullet, {0, world().random.between(-1.f, 1.f), 0});
}

// They fly off to both sides, faster and faster.
void BOOST_DRONES::leave() {
    firstLeaves_.begin({}, {-300, 200, -100}, AWAY_TIME, {.smooth = true});
    secondLeaves_.begin({}, {300, 200, -100}, AWAY_TIME, {.smooth = true});
    letsGo_.begin(DRONES_DELTA, 0, AWAY_TIME, {.smooth = true});
}
