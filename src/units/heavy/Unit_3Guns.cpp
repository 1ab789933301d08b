#include "units/heavy/Unit_3Guns.h"

#include "bosses/BossLogic.h"

static const GraphType<Unit_3Guns> type{"Unit_3Guns"};

// The guns are set up one after the other; then the unit sleeps until a zone wakes it.
void Unit_3Guns::nextGun(const Gun& ready) {
    if (&ready == &one_) return two_.setUp();
    if (&ready == &two_) return three_.setUp();
    sleep();
}

ObjectList Unit_3Guns::bodies() const { return {one_.body(), two_.body(), three_.body()}; }

void Unit_3Guns::checkGuns() {
    if (!one_.dead() || !two_.dead() || !three_.dead()) return nextCheck_.begin(0.5f);
    if (!IS_BOSS_PART) return;
    if (auto* boss = graphOn<BossLogic>(parentOf(own())))
        for (const ObjectRef& body : bodies()) removeFirst(boss->BOSS_UNITS, body);
}

Unit_3Guns::Gun::Gun(Unit_3Guns& unit, const char* name, int& health)
    : unit_(unit),
      name_(name),
      health_(health),
      collider_(unit),
      bar_(unit, [this] { barReady(); }),
      flash_(unit, [this] { return ObjectList{body_}; },
             {.depth = Depth::alone, .over = [this] { flashed(); }}),
      death_(unit, [this] { vanish(); }),
      recoil_(unit),
      turning_(unit),
      resetting_(unit, {.bound = [this](float heading) {
                     setAngles(body_, {0, heading, 0});
                 }}) {
    const auto remember = [this](ObjectRef by) { unit_.toucher_ = by; };
    unit.onContact(
        collider_,
        {.begins = [this](ObjectRef by) { touched(by); }, .lasts = remember, .ends = remember});
}

void Unit_3Guns::Gun::setUp() {
    const auto missing = [this](const char* part) {
        tellMissing(unit_, std::string(part) + " \"" + name_ + "\"");
    };
    body_ = childNamed(unit_.own(), name_);
    if (!body_) return missing("a child named");
    heading_ = anglesOf(body_).y;
    collider_ = childTagged(body_, "enemy");
    if (!collider_) return missing("a collider tagged \"enemy\" below");
    muzzle_ = childTagged(body_, "shootlocator");
    if (!muzzle_) return missing("a muzzle tagged \"shootlocator\" below");
    fullHealth_ = health_;
    bar_.spawn(body_, body_);
}

void Unit_3Guns::Gun::barReady() {
    death_.enlist();
    cannon_ = childNamed(body_, "BIGcANON");
    if (!cannon_) return tellMissing(unit_, std::string("a \"BIGcANON\" below \"") + name_ + "\"");
    unit_.nextGun(*this);
}

void Unit_3Guns::Gun::frame() {
    if (!dead_) bar_.face(unit_.sight_.camera());
}

void Unit_3Guns::Gun::touched(ObjectRef by) {
    unit_.toucher_ = by;
    if (dead_) return;
    health_ = wrapSubtract(health_, damageOf(by));
    if (health_ > 0) return flash_.start();
    dead_ = true;
    death_.begin(collider_, fullHealth_, body_);
}

void Unit_3Guns::Gun::flashed() {
    if (dead_) return;  // by a second hit during the flash
    bar_.show(health_, fullHealth_);
    if (!hasTag(unit_.toucher_, "deactivate")) return;
    dead_ = true;
    vanish();
}

void Unit_3Guns::Gun::vanish() {
    switchOff(body_, Depth::withDescendants);
    setTag(body_, "hide");
}

// The shot flies where the gun looks.
void Unit_3Guns::Gun::shoot() {
    if (dead_) return;
    recoil_.begin(cannon_, "SHOOT");
    const auto place = unit_.sight_.from(muzzle_);
    if (!place) return;
    unit_.sight_.mark(*place);
    const ObjectRef shot = unit_.sight_.shoot("Bullets", unit_.BULLET_TYPE, *place);
    setAngles(shot, {0, anglesOf(body_).y, 0});
}

void Unit_3Guns::Gun::turn(float degrees, float seconds) {
    turning_.begin(body_, degrees, {0, 1, 0}, seconds);
}

void Unit_3Guns::Gun::resetTurn() {
    resetting_.begin(anglesOf(body_).y, heading_, 0.3f, {.smooth = true});
}
