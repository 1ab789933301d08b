#include "engine/component.h"

#include "engine/world.h"
#include "engine/world_rosters.h"

void Component::setOn(bool on) {
    if (on_ == on) return;
    on_ = on;
    followState();
}

void Component::followState() {
    if (object_->active() && !awake_) {
        awake_ = true;
        world().guarded([this] { wake(); });
    }
    const bool now = awake_ && on_ && object_->active();
    if (now == enabled_) return;
    enabled_ = now;
    if (now && !started_) world().rosters_->toStart.push_back(this);
    applyWants();
    world().guarded([this] {
        if (enabled_)
            enable();
        else
            disable();
    });
}

void Component::applyWants() {
    World::Rosters& rosters = *world().rosters_;
    const auto apply = [&](auto& roster, int place, bool wanted) {
        if (wanted && place < 0) roster.join(*this);
        roster.switchTo(*this, wanted && enabled_ && started_);
    };
    rosters.updates.switchTo(*this, updates_ && enabled_ && started_);
    apply(rosters.lateUpdates, latePlace, lateUpdates_);
    apply(rosters.physicsSteps, physicsPlace, physicsSteps_);
}

void Component::wantUpdates(bool wanted) {
    if (updates_ == wanted) return;
    updates_ = wanted;
    world().rosters_->updates.switchTo(*this, wanted && enabled_ && started_);
}

void Component::wantLateUpdates(bool wanted) {
    lateUpdates_ = wanted;
    applyWants();
}

void Component::wantPhysicsSteps(bool wanted) {
    physicsSteps_ = wanted;
    applyWants();
}
