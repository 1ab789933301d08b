#include "bosses/aircraft/GunAircraft.h"

GunAircraft::GunAircraft()
    : arrival_(*this, {.changed = [this](Vec3 place) { setLocalPosition(own(), place); },
                       .finished =
                           [this] {
                               sendSignal(*this, "SHOOT");
                               sendSignal(*this, "MOVE");
                           }}),
      crossing_(*this, {.bound =
                            [this](float x) {
                                setLocalPosition(own(), {x, 0, depth_});
                            }}),
      tilt_(*this, Z_MESH,
            [this] {
                if (!leaving_) sendSignal(*this, "MOVE");
            }),
      height_(*this, {.finished = [this] { destroy(own(), TIME_TO_SHOW); }}) {
    onStart([this] { begin(); });
    onPerFrame([this] { frame(); });
    onSignal("SHOW", [this] { appear(); });
    onSignal("MOVE", [this] { changeSides(); });
    onSignal("AWAY", [this] { flyOff(); });
}

void GunAircraft::begin() {
    setParent(own(), frame_);
    death_.enlist();
    if (!hp_locator) tellMissing(*this, "a place \"hp_locator\" for its health bar");
    if (!Z_COLLIDER) tellMissing(*this, "its collider Z_COLLIDER");
    bar_.spawn(hp_locator, own());
}

void GunAircraft::setUp() {
    fullHealth_ = HEALTH;
    sendSignal(*this, "SHOW");
    GunLists::switchOn({"UNIT_VAGON_TURRET_Component"});
    switchComponents(childrenOf(Z_Actor), {"BOSS_SMALLPART_Component", "AudioSource"}, true);
    ready_ = true;
}

void GunAircraft::appear() {
    const Vec3 place = localPositionOf(own());
    constexpr float farAhead = 2000;
    arrival_.begin({place.x, START_SHOW_Y_POS, farAhead}, {place.x, place.y, SHOW_OFFSET},
                   TIME_TO_SHOW, {.smooth = true});
}

void GunAircraft::changeSides() {
    if (destroyed_) return sendSignal(*this, "AWAY");
    const Vec3 place = localPositionOf(own());
    const bool toTheLeft = place.x > 0;
    const float x = world().random.between(100.f, 150.f);
    depth_ = place.z;
    crossing_.begin(place.x, toTheLeft ? -x : x, RELOAD_TIME, {.smooth = true});
    tilt_.begin(toTheLeft ? -ROTATION_ANGLE : ROTATION_ANGLE, RELOAD_TIME / 4);
}

void GunAircraft::flyOff() {
    setParent(own(), units_);
    leaving_ = true;
    backwards_.begin(0, -400, 1, {.smooth = true});
    height_.begin(0, AWAY_Y_POS, TIME_TO_SHOW, {.smooth = true});
    crossing_.stop();
}

void GunAircraft::frame() {
    if (!ready_) return;
    if (destroyed_ && !std::exchange(hidden_, true))
        return ::switchOff(ObjectList{bar_.bar(), Z_Actor}, Depth::withDescendants);
    bar_.level();
    if (!leaving_) return;
    mover_.moveForward(own(), backwards_.value());
    const Vec3 place = positionOf(own());
    setPosition(own(), {place.x, height_.value(), place.z});
}

bool GunAircraft::inPicture() const { return ready_ && view_.shows(positionOf(Z_COLLIDER)); }

void GunAircraft::die() {
    ::switchOff(Z_COLLIDER, Depth::withDescendants);
    setTag(own(), "");  // beaten, though it is still on its way out
    death_.atOnce(wrapMultiply(fullHealth_, 10), Z_Actor);
}
