#pragma once
// A camera, as far as the game asks it: where a point of the world lies on the screen, and what
// lies behind a pixel. Pixels count from the bottom left.
#include <vector>

#include "engine/component.h"
#include "engine/variables.h"

class Camera : public Component {
public:
    float fieldOfView = 60;     // degrees, of the height
    float height = 0;           // above 0: no perspective, this many units high
    float width = 0;            // without perspective: shows at least this many units across
    Rect viewport{0, 0, 1, 1};  // share of the picture
    int order = 0;              // low ones draw first
    int layers = ~(1 << 16);    // which ones it draws
    int backdrop = 0;           // draws these too, but what only it shows counts as out of sight
    bool clears = true;         // fills its part of the picture with the background first
    Colour background;
    bool sky = false;  // the background fades into haze toward the horizon

    EXPOSE(fieldOfView, height, width, viewport, order, layers, backdrop, clears, background, sky)

    struct Ray {
        Vec3 from, direction;
    };
    Vec3 toPixels(Vec3 point) const;  // z: how far in front of the camera
    Ray through(Vec2 pixel) const;
    bool sees(Vec3 centre, float radius) const;
    Vec2 halfSize() const;  // of the picture in units; with perspective at a distance of 1

    // The cameras that are on, lowest order first.
    template <class Visit>
    static void eachOn(World& world, Visit&& visit) {
        const std::vector<Camera*> cameras = allOn(world);
        for (Camera* camera : cameras) visit(*camera);
    }
    static std::vector<Camera*> allOn(World& world);

protected:
    void enable() override;
    void disable() override;
    void destroyed() override { disable(); }
};
