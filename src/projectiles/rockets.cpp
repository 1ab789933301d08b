/*
 * Ends a rocket with an explosion; one without a trail is destroyed only if goesWithoutTrail is
 * set.
 */
#include "projectiles/rockets.h"

#include "combat/units.h"

void blowUp(const LogicGraph& rocket, const RocketEnd& end) {
    spawn(rocket, end.folder, "ExplosionFromRocket", rocket.own());
    const ObjectRef trail = childTagged(rocket.own(), "FX", end.trailDepth);
    if (trail) linger(rocket, trail, end.trailStays);
    if (trail || end.goesWithoutTrail) destroy(rocket.own());
}
