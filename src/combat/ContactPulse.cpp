#include "combat/ContactPulse.h"

ContactPulse::ContactPulse(LogicGraph& graph, const ObjectRef& damager, std::function<bool()> live)
    : graph_(graph), damager_(damager), live_(std::move(live)), pause_(graph, [this] { end(); }) {}

void ContactPulse::begin(ObjectRef touched, std::string_view flash, float seconds) {
    if (!hold()) return;
    switchOff(damager_);
    spawnAt(graph_, "_explosions", flash, positionOf(touched));
    pause_.begin(seconds);
}

void ContactPulse::end() {
    if (!live_ || live_()) switchOn(damager_);
    busy_ = false;
}

void ContactPulse::stop() {
    switchOff(damager_);
    pause_.stop([this] { busy_ = false; });
}
