// One part of the boss car that can be shot off. It sleeps until the car presents its section.
#include "combat/units.h"

namespace {
class Unit_BossPart final : public LogicGraph, public DeathValues {
public:
    Unit_BossPart();

    int Health = 0;
    std::string Damaged_FX;  // what stays on the car
    ObjectList ALL_FX, ShowDamage_On;
    WatchedObject UnitCollider{*this};

    EXPOSE(Health, COUNT_UNIT, DeathExplosionType, Bonus, Bonus_COUNT, Damaged_FX, ALL_FX,
           ShowDamage_On, UnitCollider)

private:
    void begin();
    void setUp();
    void leave();

    NamedObject camera_{*this, "GameCamera"};
    int fullHealth_ = 0;
    bool ready_ = false;

    UnitEffects effects_{*this, ALL_FX};
    HealthBar bar_{*this, [this] { setUp(); }};
    HitFlash flash_{*this, [this] { return ShowDamage_On; }, {.depth = Depth::alone}};
    Hits hits_{*this,
               UnitCollider,
               Health,
               flash_,
               {.survived = [this](ObjectRef) { bar_.show(Health, fullHealth_); },
                .killed = [this](ObjectRef) { death_.begin(UnitCollider, 0); }}};
    Death death_{*this, [this] { leave(); }};
};

const GraphType<Unit_BossPart> type{"Unit_BossPart"};

Unit_BossPart::Unit_BossPart() {
    onStart([this] { begin(); });
    onPerFrame([this] {
        if (ready_) bar_.face(camera_);
    });
}

void Unit_BossPart::begin() {
    death_.enlist();
    fullHealth_ = Health;
    bar_.spawn(own(), own());
}

void Unit_BossPart::setUp() {
    UnitCollider = hitBoxOf(*this);
    ShowDamage_On = meshesOf(*this);
    if (ShowDamage_On.empty()) return;
    ready_ = true;
    sleep();
}

void Unit_BossPart::leave() {
    spawnAt(*this, "", Damaged_FX, positionOf(own()), {}, parentOf(own()));
    destroy(own());
}
}  // namespace
