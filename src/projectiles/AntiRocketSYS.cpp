// Throws a decoy at every rocket that comes near, with a flash of flares and a tail of smoke.
#include "engine/visuals/particles.h"
#include "projectiles/RocketsScript.h"

namespace {
class AntiRocketSYS final : public LogicGraph {
public:
    AntiRocketSYS() {
        onStart([this] { begin(); });
        onTrigger({.stay = [this](ObjectRef visitor) { distract(visitor); }});
    }

private:
    void begin();
    void distract(ObjectRef rocket);
    void flare(float rate) {
        write(flare2_, &ParticleSystem::rate, rate);
        write(flare_, &ParticleSystem::rate, rate);
    }
    void endBurst() {
        flare(0);
        smokeTail_.begin(3);
    }

    NamedObject anchor_{*this, "DefSYSFake"}, smoke_{*this, "fakeFlareSmoke"};
    NamedObject flare2_{*this, "fakeFlare2"}, flare_{*this, "fakeFlare"};
    Delay burst_{*this, [this] { endBurst(); }};
    Delay smokeTail_{*this, [this] { write(smoke_, &ParticleSystem::rate, 0); }};
    Delay life_{*this, [this] { destroy(own()); }};
};

const GraphType<AntiRocketSYS> type{"AntiRocketSYS"};

// Its own parts, in place of others of the same names elsewhere in the scene.
void AntiRocketSYS::begin() {
    anchor_ = childNamed(own(), "DefSYSFake");
    if (!anchor_) return;
    smoke_ = childNamed(anchor_, "fakeFlareSmoke");
    if (!smoke_) return;
    flare2_ = childNamed(anchor_, "fakeFlare2");
    if (!flare2_) return;
    flare_ = childNamed(anchor_, "fakeFlare");
    if (flare_) life_.begin(30);
}

void AntiRocketSYS::distract(ObjectRef rocket) {
    if (!hasTag(rocket, "EnemyRocket") || !anchor_) return;
    const ObjectRef decoy = spawn(*this, "", "DefSYS_01", anchor_);
    setLayer(rocket, 23);  // which meets nothing: one decoy is enough
    write(rocket, &RocketsScript::LookAtObj, decoy);
    write(rocket, &RocketsScript::Changet_target, true);
    flare(30);
    write(smoke_, &ParticleSystem::rate, 60);
    burst_.begin(0.1f);
}
}  // namespace
