// Keeps a box from being touched: the collider of its object, or of the nearest parent with one.
#include "engine/physics.h"

namespace {
class Lock final : public Component {
    void start() override {
        for (SceneObject* at = &object(); at && !Coll; at = at->parent())
            if (const auto* found = at->component<Collider>(); found && found->radius <= 0)
                Coll = at;
        setCollider(false);
    }
    void enable() override { setCollider(false); }
    void disable() override { setCollider(true); }

    void setCollider(bool on) {
        if (!Coll) return;
        if (auto* collider = Coll->component<Collider>()) collider->setOn(on);
    }

    ObjectRef Coll;  // whose collider it is
};

const PlainComponent<Lock> type{"Lock"};
}  // namespace
