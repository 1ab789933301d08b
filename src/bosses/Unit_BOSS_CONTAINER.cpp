// A piece of a boss with health of its own: it can be hit while its boss keeps it switched on. It
// leaves a wreck.
#include "combat/units.h"

namespace {
class Unit_BOSS_CONTAINER final : public LogicGraph {
public:
    Unit_BOSS_CONTAINER();

    std::string Bonus = "Points", DeathExplosionType = "ExplosionBig";
    int Bonus_COUNT = 3, Health = 0;
    ObjectRef UnitCollider;         // goes first when it dies
    WatchedObject COLLIDER{*this};  // what can be hit
    ObjectList ShowDamage_On;       // flashes
    ObjectList DESTROY_WITH;        // what goes with it
    ObjectRef unitHP, DESTROYED;    // its bar and its wreck

    EXPOSE(Bonus, UnitCollider, Health, Bonus_COUNT, DeathExplosionType, ShowDamage_On, COLLIDER,
           DESTROY_WITH, unitHP, DESTROYED)

private:
    void begin();
    void openUp();
    void close();
    void blowUp();
    void frame();

    NamedObject camera_{*this, "GameCamera"};
    int fullHealth_ = 0;
    bool destroyed_ = false;
    BonusDrop bonuses_{*this};
    HealthBar bar_{*this, {}};
    HitFlash flash_{*this, [this] { return ShowDamage_On; }};
    Hits hits_{*this,
               COLLIDER,
               Health,
               flash_,
               {.survived = [this](ObjectRef) { bar_.show(Health, fullHealth_); },
                .killed = [this](ObjectRef) { colliderGone_.begin(UnitCollider); }}};
    Destroyer colliderGone_{*this, [this] { blowUp(); }};
};

const GraphType<Unit_BOSS_CONTAINER> type{"Unit_BOSS_CONTAINER"};

Unit_BOSS_CONTAINER::Unit_BOSS_CONTAINER() {
    onStart([this] { begin(); });
    onGraphState([this] { openUp(); }, [this] { close(); }, {});
    onPerFrame([this] { frame(); });
    onSignal("DESTROY", [this] { colliderGone_.begin(UnitCollider); });
}

void Unit_BOSS_CONTAINER::begin() {
    fullHealth_ = Health;
    bar_.place(unitHP);
    switchOff(DESTROYED, Depth::withDescendants);  // what brought the unit out brought it out too
    if (!COLLIDER) tellMissing(*this, "its COLLIDER");
}

void Unit_BOSS_CONTAINER::openUp() {
    switchOn(COLLIDER, Depth::withDescendants);
    setLayer(unitHP, layer::interface, Depth::withDescendants);
}

void Unit_BOSS_CONTAINER::close() {
    switchOff(COLLIDER, Depth::withDescendants);
    setLayer(unitHP, layer::hidden, Depth::withDescendants);
}

void Unit_BOSS_CONTAINER::blowUp() {
    if (destroyed_) return;
    explode(*this, DeathExplosionType);
    bonuses_.drop(Bonus, Bonus_COUNT, unitHP);
    destroyed_ = true;
}

void Unit_BOSS_CONTAINER::frame() {
    if (!destroyed_) return bar_.face(camera_);
    setParent(DESTROYED, parentOf(own()));
    switchOn(DESTROYED, Depth::withDescendants);
    destroy(own());
    destroy(DESTROY_WITH);
}
}  // namespace
