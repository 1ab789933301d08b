// Pictures of the game as a beginner plays it.   film 540x960 12 40 120   writes film_12.png ...
// Seconds count from the start of the game; a flight takes about 145 of them.
#include <cstdio>
#include <cstdlib>

#include "engine/camera.h"
#include "engine/device.h"
#include "engine/picture/renderer.h"
#include "engine/picture/scene_picture.h"
#include "engine/picture/window.h"
#include "pilot/pilot.h"

int main(int count, char** words) {
    int width = 0, height = 0;
    if (count < 3 || std::sscanf(words[1], "%dx%d", &width, &height) != 2) {
        std::fprintf(stderr, "film WIDTHxHEIGHT SECONDS...\n");
        return 2;
    }
    World world({.headless = false});
    world.device().width = width;
    world.device().height = height;
    Window window("Skyrend", width, height);
    Renderer renderer;
    ScenePicture picture(world);
    Pilot pilot(world);
    world.loadScene("start");
    for (int i = 2; i < count; i++) {
        while (world.clock.realTime() < std::atof(words[i])) {
            pilot.act();
            world.advance(1 / 60.f);
            picture.take();
            Camera::eachOn(world, [&](Camera&) { world.raiseRendered(); });
            world.endFrame();
        }
        const std::string file = std::string("film_") + words[i] + ".png";
        renderer.draw(picture.take(), window.width(), window.height());
        renderer.save(picture.take(), window.width(), window.height(), file);
        std::printf("%s\n", file.c_str());
    }
}
