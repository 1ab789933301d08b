#include "combat/FlyOff.h"

FlyOff::FlyOff(LogicGraph& graph, Way way)
    : graph_(graph),
      way_(way),
      turn_(way.turn),
      mover_(graph),
      speedUp_(
          graph,
          {.bound = [this](float speed) { speed_ = speed; },
           .finished = [this] { straighten_.begin(turn_, 0, way_.straighten, {.smooth = true}); }}),
      straighten_(graph, {.bound = [this](float turn) { turn_ = turn; },
                          .finished = [this] { destroy(graph_.own(), way_.farAway); }}) {}

void FlyOff::begin() {
    begun_ = true;
    turnsRight_ = graph_.world().random.between(0, 1) == 1;
    speedUp_.begin(0, way_.speed, way_.speedUp, {.smooth = true});
}

void FlyOff::frame() {
    if (!begun_) return;
    mover_.turnRight(graph_.own(), turnsRight_ ? turn_ : -turn_);
    mover_.moveForward(graph_.own(), speed_);
}
