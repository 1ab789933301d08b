#include "bosses/Arena.h"

Arena::Arena(LogicGraph& graph, Action open)
    : camera_(graph, "CameraShakeContainer"),
      wall_(graph, "DEACTIVATION_ZONE"),
      cameraWay_(graph, {.bound = [this](Vec3 place) { setLocalPosition(camera_, place); },
                         .finished = std::move(open)}),
      wallWay_(graph, {.bound = [this](Vec3 place) { setLocalPosition(wall_, place); }}) {}

void Arena::begin() {
    constexpr float seconds = 7;
    constexpr Vec3 wall{46.77463f, -1018.776f, -325.5996f};
    cameraWay_.begin({}, {0, 0, -180}, seconds, {.smooth = true});
    wallWay_.begin(wall, {wall.x, wall.y, -650}, seconds, {.smooth = true});
}
