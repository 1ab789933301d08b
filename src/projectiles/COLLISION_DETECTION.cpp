// Lets a rocket that something else moves explode at its first contact.
#include "projectiles/rockets.h"

namespace {
class COLLISION_DETECTION final : public LogicGraph {
public:
    COLLISION_DETECTION() {
        // Only rockets that stand in the scene from its beginning hear this.
        onStart([this] { destroy(own(), DestroyDelay); }, On::master);
        onContact({.begins = [this](ObjectRef other) { hit(other); }});
    }
    static void expose(Exposed<COLLISION_DETECTION>& values) {
        values("DestroyDelay", &COLLISION_DETECTION::DestroyDelay);
        values("ignoreDeactivation", &COLLISION_DETECTION::ignoreDeactivation);
    }

    float DestroyDelay = 0;           // seconds
    bool ignoreDeactivation = false;  // it flies on beyond the play area

private:
    void hit(ObjectRef other) {
        if (!hasTag(other, "deactivate"))
            explode(*this, {.folder = "_explosions",
                            .trailStays = 2,
                            .trailDepth = Depth::withDescendants,
                            .goesWithoutTrail = true});
        else if (!ignoreDeactivation)
            destroy(own());
    }
};

const GraphType<COLLISION_DETECTION> type{"COLLISION_DETECTION"};
}  // namespace
