#include "stage_interface/DistanceRuller.h"

#include <algorithm>

#include "core/_PlayerDATA.h"
#include "core/chosen_stage.h"
#include "graph/library.h"

static const GraphType<DistanceRuller> type{"DistanceRuller"};

namespace {
constexpr float kLength = 1000;    // of the ruler, in its own units
constexpr float kBeforeEnd = 600;  // the ruler ends this far before the finish
}  // namespace

DistanceRuller::DistanceRuller()
    : pause_(*this, [this] {
          if (!stopped_) sendSignal(*this, "ACT");
      }) {
    onStart([this] { measure(); });
    onSignal("ACT", [this] { update(); });
    onSignal("SDP", [this] { saveDeath(); });
    onSignal("SRR", [this] { finish(); });
}

void DistanceRuller::measure() {
    markerPlace_ = localPositionOf(z_Progress);
    scale_ = divide(*this, kLength, positionOf(finish_).z - kBeforeEnd);
    sendSignal(*this, "ACT");
    deathKey_ = deathMark(read(profile_, &PlayerDATA::STAGE_NUMBER));
    placeDeathMark();
}

void DistanceRuller::placeDeathMark() {
    Preferences& preferences = world().preferences();
    if (!preferences.has(deathKey_)) preferences.set(deathKey_, 0.f);
    const float death = preferences.number(deathKey_);
    if (death == 0) return switchOff(z_deathMark, Depth::withDescendants);
    Vec3 place = localPositionOf(z_deathMark);
    place.x = death * scale_;
    setLocalPosition(z_deathMark, place);
}

void DistanceRuller::update() {
    x_ = std::clamp(positionOf(frame_).z * scale_, 0.f, kLength);
    placeMarker(x_);
    pause_.begin(update_rate);
}

void DistanceRuller::placeMarker(float x) {
    setLocalPosition(z_Progress, {x, markerPlace_.y, markerPlace_.z});
}

void DistanceRuller::saveDeath() {
    world().preferences().set(deathKey_, positionOf(stopped_ ? finish_ : frame_).z);
}

void DistanceRuller::finish() {
    stopped_ = true;
    slide_.begin(x_, kLength, 7);
}
