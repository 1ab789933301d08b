/*
 * Flies a missile straight ahead until it touches something or life_ runs out. A hit spawns the
 * explosion, hands it the damage through its "range" child and takes the missile apart.
 */
#include "projectiles/_AirGoundRocketSimple.h"

#include "core/GlobalVariables.h"
#include "graph/library.h"

static const GraphType<AirGoundRocketSimple> type{"_AirGoundRocketSimple"};

AirGoundRocketSimple::AirGoundRocketSimple() : life_(*this, [this] { destroy(own()); }) {
    onStart([this] { launch(); });
    onPerFrame([this] {
        if (flying_) flight_.moveForward(own(), Speed);
    });
    onPhysicsStep([this] { emitOne(smoke_, positionOf(own()), 1, 0.1f); });
    onContact({.begins = [this](ObjectRef) { hit(); }});
}

void AirGoundRocketSimple::launch() {
    emitOne(flash_, positionOf(own()), 100, 0.5f);
    life_.begin(DestroyDelay);
    flying_ = true;
    bodies_ = childrenTagged(own(), "hide");
    if (!bodies_.empty()) trails_ = childrenTagged(own(), "FX");
}

void AirGoundRocketSimple::hit() {
    switchComponent(own(), "collider", false);
    const ObjectRef explosion = spawn(*this, "_explosions", Explosion, own(), {0, 10, 0});
    const ObjectRef range = childTagged(explosion, "range");
    // Without a "range" there is nothing to carry the damage: the missile stays, its collider off,
    // until life_ ends it.
    if (!range) return;
    write(range, &GlobalVariables::Damage, ROCKET_DAMAGE);
    destroy(bodies_);
    // The children are set free before the missile is destroyed, or the trails would go with it
    // instead of staying for DestroyDelay.
    for (const ObjectRef& child : childrenOf(own())) setParent(child, {});
    destroy(own());
    destroy(trails_, DestroyDelay);
}
