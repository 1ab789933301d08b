/*
 * Moves an enemy shot until it touches something or DestroyDelay is over: a bullet by one push, a
 * rocket frame by frame with some steering. The border removes it without an explosion.
 */
#include "projectiles/_simpleBulet.h"

static const GraphType<simpleBulet> type{"_simpleBulet"};

simpleBulet::simpleBulet() : splash_(*this, [this](ObjectRef) { destroy(own()); }) {
    onStart([this] { launch(); });
    onPerFrame([this] {
        if (isRocket) flyAsRocket();
    });
    onContact({.begins = [this](ObjectRef other) { hit(other); }});
}

void simpleBulet::launch() {
    if (!isRocket) {
        spread(1);
        push(own(), {0, 0, Speed});
    }
    destroy(own(), DestroyDelay);
}

void simpleBulet::flyAsRocket() {
    flight_.moveForward(own(), Speed);
    // LookAt is also the mark that this was done. If it is false, the first frame turns the rocket
    // aside by up to 15 degrees and begins the steering: one second for the first turn, 0.3 for
    // each later one.
    if (std::exchange(LookAt, true)) return;
    spread(15);
    steering_.begin(Turns, 1);
}

void simpleBulet::spread(float degrees) {
    turnOnOwnAxes(own(), {0, world().random.between(-degrees, degrees), 0});
}

void simpleBulet::hit(ObjectRef other) {
    if (same(*this, other, border_))
        destroy(own());
    else if (isRocket)
        blowUp(*this, {.folder = "", .trailStays = 1});
    else
        splash_.at(own(), "", "ExplosionSmall");
}
