#include "projectiles/BulletScript.h"

#include "graph/library.h"

static const GraphType<BulletScript> type{"BulletScript"};

BulletScript::BulletScript() : life_(*this, [this] { DestroyDelayFX ? sparkOut() : vanish(); }) {
    onStart([this] { smoke_ = DARK_SMOKE ? darkSmoke_ : lightSmoke_; });
    onLateStart([this] { life_.begin(DestroyDelay); });
    onPerFrame([this] { flight_.moveForward(own(), Speed); }, On::own);
    onPhysicsStep(
        [this] {
            if (ENABLE_SMOKE) emitOne(smoke_, positionOf(own()), 1, 0.1f);
        },
        On::own);
    onContact({.begins = [this](ObjectRef other) { hit(other); }});
}

void BulletScript::hit(ObjectRef other) { hasTag(other, "deactivate") ? vanish() : sparkOut(); }

void BulletScript::sparkOut() {
    setLayer(own(), layer::hidden, Depth::withDescendants);
    emitOne(spark_, positionOf(own()), 1, 0.2f);
    vanish();
}

void BulletScript::vanish() { switchOff(own(), Depth::withDescendants); }
