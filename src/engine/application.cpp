#include "engine/application.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <ctime>
#include <optional>
#include <random>
#include <thread>

#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/device.h"
#include "engine/frame_rate.h"
#include "engine/picture/renderer.h"
#include "engine/picture/scene_picture.h"
#include "engine/picture/window.h"
#include "engine/preferences.h"
#include "engine/sound/output.h"
#include "engine/sound/source.h"
#include "engine/window_events.h"
#include "engine/world.h"

namespace {
using Clock = std::chrono::steady_clock;

constexpr float kHeadlessFrame = 1 / 64.f;

bool over(World& world, const ApplicationOptions& options) {
    return world.device().quitAsked ||
           (options.seconds > 0 && world.clock.time() >= double(options.seconds));
}

// Tells this installation from others; made up at the first start.
std::string identifierIn(Preferences& preferences) {
    constexpr const char* kKey = "DEVICE_ID";
    if (!preferences.has(kKey)) {
        std::random_device random;
        char text[17];
        std::snprintf(text, sizeof text, "%08x%08x", random(), random());
        preferences.set(kKey, text);
    }
    return preferences.text(kKey);
}

class WindowedRun {
public:
    WindowedRun(World& world, const ApplicationOptions& options)
        : world_(world), options_(options), events_(world, window_) {}

    int run() {  // exit code
        for (auto before = Clock::now(); !over(world_, options_);) {
            if (!events_.poll()) {  // in the background everything stands still
                sound_.rest();
                before = Clock::now();
                continue;
            }
            if (events_.pictureLost()) renderer_.emplace();
            const auto now = Clock::now();
            frame(std::chrono::duration<float>(now - before).count());
            before = now;
            std::this_thread::sleep_until(
                now + pauseOf(world_.device().targetFrameRate, window_.refreshRate()));
        }
        const bool done =
            options_.screenshot.empty() || renderer_->save(picture_.take(), window_.width(),
                                                           window_.height(), options_.screenshot);
        return done ? 0 : 1;
    }

private:
    void frame(float seconds) {
        world_.advance(seconds);
        const int width = window_.width(), height = window_.height();
        renderer_->draw(picture_.take(), width, height);
        Camera::eachOn(world_, [this](Camera&) { world_.raiseRendered(); });
        world_.endFrame();
        sound_.play(world_.shared<Sounds>().heard(), world_.listenerVolume, seconds);
        window_.show();
    }

    World& world_;
    const ApplicationOptions& options_;
    Window window_{"Skyrend"};
    WindowEvents events_;
    std::optional<Renderer> renderer_{std::in_place};
    ScenePicture picture_{world_};
    SoundOutput sound_{world_.log};
};
}  // namespace

int runApplication(const ApplicationOptions& options) {
    WorldOptions worldOptions;
    worldOptions.dataFolder = options.dataFolder;
    worldOptions.headless = options.headless;
    worldOptions.seed = options.headless ? 1 : static_cast<uint32_t>(std::time(nullptr));
    World world(worldOptions);
    if (options.verbose) world.log.showInformation();
    if (options.dataFolder.empty())
        std::fputs(
            "No folder was found to keep progress in, so it ends with this game. "
            "--data names one.\n",
            stderr);
    if (!options.headless) world.device().identifier = identifierIn(world.preferences());
    const auto& scenes = world.assets().scenes();
    const std::string scene = !options.scene.empty() ? options.scene
                              : scenes.empty()       ? ""
                                                     : scenes.front();
    if (!world.assets().findScene(scene)) {
        std::fprintf(stderr, "%s\n", world.assets().missingScene(scene).c_str());
        return 1;
    }
    if (options.prepare) options.prepare(world);
    world.loadScene(scene);
    if (options.headless) {
        while (!over(world, options)) world.step(kHeadlessFrame);
        world.quit();
        return 0;
    }
    try {
        const int result = WindowedRun(world, options).run();
        world.quit();
        return result;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "The game can't be shown. %s\n", error.what());
        return 1;
    }
}
