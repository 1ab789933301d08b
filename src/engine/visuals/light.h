#pragma once
// The light of a scene: sun, sky, haze, and how land and water take them.
#include "engine/component.h"
#include "engine/picture/frame.h"
#include "engine/variables.h"

class Light final : public Component {
public:
    Vec3 towardSun = Daylight().towardSun;
    Colour sun = Daylight().sun, sky = Daylight().sky, ground = Daylight().ground,
           haze = Daylight().haze, shore = Daylight().shore;
    float hazeBegins = Daylight().hazeBegins, hazeFull = Daylight().hazeFull;
    std::vector<Vec3> patches;  // tints of land and water here and there: a light and a dark one
    std::vector<Vec3> waterPatches;  // where water takes other ones than land
    float rises = 0;                 // seconds in which it takes over from the light before it

    EXPOSE(towardSun, sun, sky, ground, haze, hazeBegins, hazeFull, patches, waterPatches, shore,
           rises)

private:
    void enable() override;
    void update() override;
    void disable() override;

    Daylight before_, full_;
    float passed_ = 0;  // seconds
};

struct SceneLight {  // world.shared<SceneLight>()
    Daylight now;    // without a light in the scene: a clear morning
};
