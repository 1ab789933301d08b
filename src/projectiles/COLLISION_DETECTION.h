#pragma once
// Lets a rocket that something else moves explode at its first contact.
#include "graph/holder.h"

class COLLISION_DETECTION final : public LogicGraph {
public:
    COLLISION_DETECTION();

    float DestroyDelay = 0;           // seconds; only for rockets that are there from the beginning
    bool ignoreDeactivation = false;  // it flies on beyond the play area

    EXPOSE(DestroyDelay, ignoreDeactivation)

private:
    void hit(ObjectRef other);
};
