#include "projectiles/BulletScript.h"

#include "graph/library.h"

static const GraphType<BulletScript> type{"BulletScript"};

BulletScript::BulletScript() : life_(*this, [this] { end(DestroyDelayFX); }) {
    onStart([this] { smoke_ = DARK_SMOKE ? darkSmoke_ : lightSmoke_; });
    onLateStart([this] { life_.begin(DestroyDelay); });
    onPerFrame([this] { flight_.moveForward(own(), Speed); }, On::own);
    onPhysicsStep(
        [this] {
            if (ENABLE_SMOKE) emitOne(smoke_, positionOf(own()), 1, 0.1f);
        },
        On::own);
    onContact({.begins = [this](ObjectRef other) { end(!hasTag(other, "deactivate")); }});
}

void BulletScript::end(bool sparks) {
    if (sparks) {
        setLayer(own(), layer::hidden, Depth::withDescendants);
        emitOne(spark_, positionOf(own()), 1, 0.2f);
    }
    switchOff(own(), Depth::withDescendants);
}
