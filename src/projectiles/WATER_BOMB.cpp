/*
 * Keeps a mine's mesh, effects and collider switched off until something tagged "CARIER" enters
 * its zone, then shows them for good. From then on target_ counts its hits, and a contact blows it
 * up.
 */
#include "projectiles/WATER_BOMB.h"

static const GraphType<WATER_BOMB> type{"WATER_BOMB"};

WATER_BOMB::WATER_BOMB() {
    onStart([this] { hide(); });
    onTrigger(zone_, {.enter = [this](ObjectRef visitor) { surface(visitor); }});
    onContact({.begins = [this](ObjectRef) { target_.blowUp(); }});
}

void WATER_BOMB::hide() {
    effects_ = childTagged(own(), "FX");
    if (!effects_) return;
    collider_ = childTagged(own(), "enemy");
    mesh_ = childTagged(own(), "mesh");
    if (!mesh_) return;
    zone_ = childNamed(own(), "show trigger");
    if (zone_) switchOff({mesh_, effects_, collider_}, Depth::withDescendants);
}

void WATER_BOMB::surface(ObjectRef visitor) {
    if (!hasTag(visitor, "CARIER")) return;
    switchOff(zone_, Depth::withDescendants);
    switchOn({effects_, collider_, mesh_}, Depth::withDescendants);
    bobbing_.begin(mesh_, "IDLE", {.speed = 1.5f});
}

// Judges a touch for target_. The ship sets the mine off at once, and the false it returns keeps
// that touch from counting as damage too.
bool WATER_BOMB::isShot(ObjectRef by) {
    const bool ship = hasTag(by, "CARIER");
    if (ship) target_.blowUp();
    return !ship;
}
