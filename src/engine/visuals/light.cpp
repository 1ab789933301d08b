#include "engine/visuals/light.h"

#include "engine/world.h"

static const PlainComponent<Light> type{"light"};

void Light::expose(Exposed<Light>& values) {
    values("towardSun", &Light::towardSun);
    values("sun", &Light::sun);
    values("sky", &Light::sky);
    values("ground", &Light::ground);
    values("haze", &Light::haze);
    values("hazeBegins", &Light::hazeBegins);
    values("hazeFull", &Light::hazeFull);
    values("patches", &Light::patches);
    values("shore", &Light::shore);
}

void Light::enable() {
    Daylight& now = world().shared<SceneLight>().now;
    now = {towardSun, sun, sky, ground, haze, hazeBegins, hazeFull};
    now.shore = shore;
    for (size_t i = 0; i < 2 && i < patches.size(); i++)
        now.landPatches[i] = now.waterPatches[i] = patches[i];
}

void Light::disable() { world().shared<SceneLight>().now = {}; }
