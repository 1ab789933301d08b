#include "units/turrets/Unit_TURRETHIDED.h"

#include "engine/visuals/particles.h"

static const GraphType<Unit_TURRETHIDED> type{"Unit_TURRETHIDED"};

void Unit_TURRETHIDED::expose(Exposed<Unit_TURRETHIDED>& values) {
    using Unit = Unit_TURRETHIDED;
    values("Health", &Unit::Health);
    values("CAN_SHOOT", &Unit::CAN_SHOOT);
    values("COUNT_UNIT", &Unit::COUNT_UNIT);
    values("Bonus_COUNT", &Unit::Bonus_COUNT);
    values("DeathExplosionType", &Unit::DeathExplosionType);
    values("ALL_FX", &Unit::ALL_FX);
    values("Bonus", &Unit::Bonus);
    values("FX_Delay", &Unit::FX_Delay);
    values("UnitCollider", &Unit::UnitCollider);
    values("ShowDamage_On", &Unit::ShowDamage_On);
    values("RELOAD_TIME", &Unit::RELOAD_TIME);
    values("BilletsPerShoot", &Unit::BilletsPerShoot);
    values("Bullet_Type", &Unit::Bullet_Type);
    values("BulletsDelay", &Unit::BulletsDelay);
    values("HIDE_DELAY", &Unit::HIDE_DELAY);
    values("ANGLE_MIN", &Unit::ANGLE_MIN);
    values("ANGLE_MAX", &Unit::ANGLE_MAX);
    values("SPAWNED", &Unit::SPAWNED);
    values("in_boss", &Unit::in_boss);
    values("uAir", &Unit::uAir);
    values("uGround", &Unit::uGround);
    values("uWater", &Unit::uWater);
    values("CANCEL_LOOK", &Unit::CANCEL_LOOK);
    values("DONT_HIDE", &Unit::DONT_HIDE);
    values("FIRSTSHOW_DELAY", &Unit::FIRSTSHOW_DELAY);
    values("Z_GUN", &Unit::Z_GUN);
    values("SHOOTING_LOOP", &Unit::SHOOTING_LOOP);
    values("showAnimSpeed", &Unit::showAnimSpeed);
    values("showFX", &Unit::showFX);
}

Unit_TURRETHIDED::Unit_TURRETHIDED() {
    onStart([this] { begin(); });
    onPerFrame([this] { frame(); });
    onAnySignal([this](const std::string& signal) { hear(signal); });
}

void Unit_TURRETHIDED::begin() {
    toTheGround_.begin(own(), "HIDE", {.speed = -100});
    if (COUNT_UNIT) record_.enlist();
    fullHealth_ = Health;
    bar_.spawn(own(), own());
}

void Unit_TURRETHIDED::setUp() {
    if (!Z_GUN) tellMissing(*this, "its Z_GUN");
    if (!UnitCollider) tellMissing(*this, "its UnitCollider");
    effects_.find();
    ShowDamage_On = childrenTagged(own(), "mesh");
    effects_.putOut();
    if (ShowDamage_On.empty()) return tellMissing(*this, "a child tagged \"mesh\"");
    aimMarker_ = childTagged(UnitCollider, "aim_ground");
    switchOff(aimMarker_, Depth::withDescendants);
    ready_ = true;
    sleep();  // until a zone wakes it
}

void Unit_TURRETHIDED::frame() {
    if (!ready_) return;
    bar_.face(camera_);
    if (!gunHeld_ && helicopter_) aimPoint_.begin(aimPoint_.value(), positionOf(helicopter_), 6);
}

void Unit_TURRETHIDED::aim(Vec3 point) {
    face(Z_GUN, point, LockAxis::y);
    if (firstAim_.pass() && !destroyed_) sendSignal(*this, "SD");
}

void Unit_TURRETHIDED::survived(ObjectRef by) {
    bar_.show(Health, fullHealth_);
    if (hasTag(by, "deactivate")) leaving_.begin();
}

void Unit_TURRETHIDED::killed() {
    destroyed_ = true;
    colliderGone_.begin(UnitCollider);
}

void Unit_TURRETHIDED::die() {
    if (COUNT_UNIT) record_.kill(fullHealth_, {uGround, uAir, uWater});
    explode(*this, DeathExplosionType, in_boss);
    bonuses_.drop(Bonus, Bonus_COUNT, own());
    leaving_.begin();
}

void Unit_TURRETHIDED::showParticles(bool on) {
    auto* particles = ownerOn<ParticleSystem>(showFX);
    if (!particles) return;
    on ? particles->play() : particles->stop();
}
