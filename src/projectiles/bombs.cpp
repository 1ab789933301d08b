/*
 * Lets a bomb take damage from the touches its owner judges to be hits, and blows it up when it is
 * killed. The bomb's own variables are used by reference, so they have to outlive this object.
 */
#include "projectiles/bombs.h"

BombTarget::BombTarget(LogicGraph& graph, const Parts& parts,
                       std::function<bool(ObjectRef by)> judge)
    : graph_(graph),
      explosion_(parts.explosion),
      flash_(graph, [&mesh = parts.mesh] { return ObjectList{mesh}; }),
      hits_(
          graph, parts.collider, parts.health, flash_,
          {.survived = [](ObjectRef) {},
           .killed = [this](ObjectRef) { blowUp(); },
           .judge = [judge = std::move(judge)](
                        ObjectRef by) { return judge(by) ? Verdict::damage : Verdict::ignore; }}) {}

void BombTarget::blowUp() {
    if (graph_.own()->dying()) return;  // touched by several things, or left behind, in this frame
    explode(graph_, explosion_);
    destroy(graph_.own());
}

bool endsAtBorder(const LogicGraph& bomb, ObjectRef touched, ObjectRef border) {
    const bool ends = hasTag(touched, "deactivate") || same(bomb, touched, border, By::name);
    if (ends) destroy(bomb.own());
    return ends;
}
