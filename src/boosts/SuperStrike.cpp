#include "boosts/SuperStrike.h"

#include "boosts/strike_damage.h"
#include "core/GlobalVariables.h"
#include "graph/library.h"

static const GraphType<SuperStrike> type{"SuperStrike"};

SuperStrike::SuperStrike() {
    onStart([this] { begin(); });
}

void SuperStrike::begin() {
    CURENT_DAMAGE = strikeDamage(*this, UPGRADE_DATA, "ARTILARY_STRIKE");
    slowDown_.begin(0.2f);
    points_ = childrenOf(own());
    shellNext();
}

void SuperStrike::shellNext() {
    while (!points_.empty()) {
        const ObjectRef point = points_.front();
        points_.erase(points_.begin());
        const ObjectRef shell = childTagged(point, "gun");
        if (!shell) continue;
        Random& random = world().random;
        const float right = random.between(-280.f, 280.f), ahead = random.between(-25.f, 25.f);
        target_ = positionOf(point) + Vec3{right, 0, ahead};
        return shell_.within(shell, target_, 0.3f);
    }
    speedUp_.begin(0.3f);
}

void SuperStrike::explode() {
    const ObjectRef explosion = spawnAt(*this, "_explosions", "ExplosionSuperStike", target_);
    write(childTagged(explosion, "range"), &GlobalVariables::Damage, CURENT_DAMAGE);
    shellNext();
}
