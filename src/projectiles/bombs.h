#pragma once
// Something that can be shot, until it blows up. Parts are the bomb's own variables.
#include "combat/units.h"

class BombTarget {
public:
    struct Parts {
        WatchedObject& collider;
        const ObjectRef& mesh;  // flashes when hit
        int& health;
        const std::string& explosion;  // in "_explosions"
    };
    // judge: which touches are hits.
    BombTarget(LogicGraph& graph, const Parts& parts, std::function<bool(ObjectRef by)> judge);

    void blowUp();

private:
    LogicGraph& graph_;
    const std::string& explosion_;
    HitFlash flash_;
    Hits hits_;
};

// Air bombs that are left behind go without an explosion, at whichever wall comes first. True when
// that has happened.
bool endsAtBorder(const LogicGraph& bomb, ObjectRef touched, ObjectRef border);
