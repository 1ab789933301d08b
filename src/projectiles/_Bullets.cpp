/*
 * Drives two kinds of shots: one gets a single push at launch, the other moves each frame and
 * widens a range around itself until something enters it. A hit or the fuse leads to blowUp(),
 * which acts only with IsExplosion set.
 */
#include "projectiles/_Bullets.h"

#include "engine/visuals/particles.h"
#include "graph/library.h"

static const GraphType<Bullets> type{"_Bullets"};

Bullets::Bullets()
    : splash_(*this, [this](ObjectRef) { destroy(own()); }),
      explosion_(*this,
                 [this](ObjectRef) {
                     // Only the emission stops here. The object itself stays for DestroyDelay
                     // seconds, so the smoke already in the air doesn't vanish with the body.
                     write(trail_, &ParticleSystem::emission, false);
                     destroy(own(), DestroyDelay);
                 }),
      growth_(*this, {.bound = [this](Vec3 size) { setScale(range_, size); }}) {
    onStart([this] { launch(); });
    onPerFrame(
        [this] {
            if (IsSelfAiming) flight_.moveForward(own(), Speed);
        },
        On::own);
    onContact({.begins = [this](ObjectRef) { hit(); }});
}

void Bullets::launch() {
    destroy(own(), DestroyDelay);
    if (IsSelfAiming)
        seek();
    else
        push(own(), {0, 0, Speed});
    fuse_.begin(destroy_Rocket);
}

void Bullets::seek() {
    range_ = childTagged(own(), "range");
    if (!range_) return;
    onTrigger(range_, {.enter = [this](ObjectRef object) { find(object); }});
    // Growing from nothing to 100 in a third of a second lets near objects enter before far ones.
    growth_.begin({}, {100, 100, 100}, 0.33f);
}

// The first object within reach decides, target or not.
void Bullets::find(ObjectRef object) {
    growth_.stop();
    // The aim counts as taken even if the object is no enemy: then no turn begins, and the fuse no
    // longer blows the rocket up.
    if (std::exchange(hasAim_, true)) return;
    if (same(*this, object, enemy_, By::tag)) turn_.begin(own(), object, RotateToAim);
}

void Bullets::hit() {
    if (IsBullet) splash_.at(own(), "", "ExplosionSmall");
    blowUp();
}

void Bullets::blowUp() {
    if (!IsExplosion) return;
    switchComponent(own(), "collider", false);
    trail_ = childTagged(own(), "FX");
    const ObjectRef body = trail_ ? childTagged(own(), "hide") : ObjectRef();
    if (!body) return;
    destroy(body);
    explosion_.at(own(), "", "Explosion");
}
