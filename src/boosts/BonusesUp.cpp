#include "boosts/BonusesUp.h"

#include "graph/library.h"

static const GraphType<BonusesUp> type{"BonusesUp"};

BonusesUp::BonusesUp()
    : flight_(*this, {.bound = [this](Vec3 place) { setLocalPosition(own(), place); },
                      .finished = [this] { removeComponent(own(), "BonusesUp_Component"); }}),
      collectable_(*this, [this] { setLayer(own(), layer::touchable, Depth::withDescendants); }) {
    onStart([this] { jump(); });
}

void BonusesUp::jump() {
    RayResult hit;
    if (camera_) {  // none behind the results
        face(own(), positionOf(camera_));
        hit = ray(*this, own(), camera_, maskOf(layer::steering));
    }
    Spawn_pos = localPositionOf(own());
    Random& random = world().random;
    const float right = random.between(-50.f, 50.f), ahead = random.between(20.f, 100.f);
    need_Pos = (hit.object ? hit.point : Spawn_pos) + Vec3{right, 0, ahead} * SPRAED_MULT;
    flight_.begin(Spawn_pos, need_Pos, 0.5f, {.smooth = true});
    collectable_.begin(0.3f);
}
