#include "engine/visuals/light.h"

#include <algorithm>

#include "engine/world.h"

static const PlainComponent<Light> type{"light"};

static Daylight lerp(const Daylight& from, const Daylight& to, float t) {
    Daylight light{lerp(from.towardSun, to.towardSun, t),
                   lerp(from.sun, to.sun, t),
                   lerp(from.sky, to.sky, t),
                   lerp(from.ground, to.ground, t),
                   lerp(from.haze, to.haze, t),
                   lerp(from.hazeBegins, to.hazeBegins, t),
                   lerp(from.hazeFull, to.hazeFull, t)};
    light.shore = lerp(from.shore, to.shore, t);
    for (size_t i = 0; i < 2; i++) {
        light.landPatches[i] = lerp(from.landPatches[i], to.landPatches[i], t);
        light.waterPatches[i] = lerp(from.waterPatches[i], to.waterPatches[i], t);
    }
    return light;
}

void Light::enable() {
    full_ = {towardSun, sun, sky, ground, haze, hazeBegins, hazeFull};
    full_.shore = shore;
    for (size_t i = 0; i < 2 && i < patches.size(); i++)
        full_.landPatches[i] = full_.waterPatches[i] = patches[i];
    for (size_t i = 0; i < 2 && i < waterPatches.size(); i++)
        full_.waterPatches[i] = waterPatches[i];
    Daylight& now = world().shared<SceneLight>().now;
    before_ = now;
    passed_ = 0;
    if (rises > 0)
        wantUpdates(true);
    else
        now = full_;
}

void Light::update() {
    passed_ += world().clock.delta();
    const float share = std::min(passed_ / rises, 1.f);
    world().shared<SceneLight>().now = lerp(before_, full_, share);
    if (share == 1) wantUpdates(false);
}

void Light::disable() { world().shared<SceneLight>().now = {}; }
