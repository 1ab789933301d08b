// A flight in restless hands: quick flicks, lost focus, a turned phone, any frame rate. The
// helicopter stays in the picture, the clock runs on, and the stage comes to its end.
#include "engine/camera.h"
#include "engine/input.h"
#include "player/PlayerControls.h"
#include "stage.h"

TEST_CASE("A flight bears flicks, lost focus and a turned phone at any frame rate") {
    const float frames[] = {1 / 240.f, 1 / 60.f, 1 / 30.f, 1 / 5.f};
    for (uint32_t seed = 1; seed <= 6; seed++) {
        CAPTURE(seed);
        TestStage stage({.seed = seed});
        World& world = stage.world;
        Random random(seed);
        world.preferences().set("tut_gc", true);
        world.preferences().set("tutorial", 5);  // all lessons are over
        world.preferences().set("CONTROLS", static_cast<int>(seed % 2));
        world.loadScene(seed % 3 ? "1_1" : "5_1");
        const auto finished = [&] {
            return isActive(childNamed(world.find("MissionStatistic"), "CAMERA"));
        };
        double turnedAt = 0;
        while (world.clock.realTime() < 400 && !finished()) {
            const float frame = frames[random.between(0, 3)];
            for (int i = random.between(2, 30); i > 0; i--) world.step(frame);
            const Device& device = world.device();
            stage.moveTo({random.between(0.f, static_cast<float>(device.width)),
                          random.between(0.f, static_cast<float>(device.height) * 0.8f)});
            const int deed = random.between(0, 60);
            if (deed == 0) {
                stage.setScreen(device.height, device.width);
                turnedAt = world.clock.realTime();
            }
            if (deed == 1) {
                world.input().focus(false);
                world.step(frame);
                world.input().focus(true);
            }
            if (deed % 2)
                world.input().press(key::pointer);
            else
                world.input().release(key::pointer);
            const ObjectRef helicopter = world.find("Helic"), eye = world.find("GameCamera");
            const auto* controls = graphOn<PlayerControls>(world.master());
            if (!helicopter || !eye || !controls) continue;
            if (controls->GamePaused) {  // lost focus has opened the pause menu
                turnedAt = world.clock.realTime();
                const ObjectRef play = world.find("P_PLAY"), view = world.find("PAUSE_MENU_CAMERA");
                if (!isActive(play) || !view) continue;
                const Vec3 pixel = view->component<Camera>()->toPixels(positionOf(play));
                world.input().release(key::pointer);
                world.step(frame);
                stage.tap({pixel.x, pixel.y});
                continue;
            }
            if (!controls->StartCheksDone || controls->PlayerDestroyed ||
                world.clock.realTime() - turnedAt < 1.5)
                continue;
            CHECK(eye->component<Camera>()->sees(positionOf(helicopter), 0));
        }
        CHECK(world.log.errors() == nothing);
        CHECK(finished());
    }
}
