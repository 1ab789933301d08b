#include "engine/visuals/light.h"

#include "engine/world.h"

static const PlainComponent<Light> type{"light"};

void Light::enable() {
    Daylight& now = world().shared<SceneLight>().now;
    now = {towardSun, sun, sky, ground, haze, hazeBegins, hazeFull};
    now.shore = shore;
    for (size_t i = 0; i < 2 && i < patches.size(); i++)
        now.landPatches[i] = now.waterPatches[i] = patches[i];
}

void Light::disable() { world().shared<SceneLight>().now = {}; }
