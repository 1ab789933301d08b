#include "pilot/flight.h"

#include <set>

#include "core/chosen_stage.h"
#include "engine/assets.h"
#include "engine/preferences.h"
#include "graph/library.h"
#include "pilot/equipment.h"

std::vector<std::string> stageScenes() {
    const World world;
    std::set<std::string_view> stages;  // some scenes have two names
    std::vector<std::string> scenes;
    for (const std::string_view name : world.assets().sceneNames())
        if (name.find_first_not_of("0123456789_") == std::string_view::npos &&
            stages.insert(name.substr(0, name.find('_'))).second)
            scenes.emplace_back(name);
    return scenes;
}

Flight::Flight(std::string_view scene, Pilot::Skill skill, uint32_t seed, int framesToReact,
               int framesPerSecond)
    : world({.seed = seed}),
      pilot_(world, skill),
      framesToReact_(framesToReact),
      frameTime_(1 / static_cast<float>(framesPerSecond)) {
    world.log.keepLines();
    chooseStage(world.preferences(), scene);
    equipFor(toInt(world.preferences().text("STAGE")), world.preferences());
    world.loadScene(scene);
    world.step(frameTime_);
}

bool Flight::playUntil(const std::function<bool()>& until, float mostSeconds) {
    for (float seconds = 0; seconds < mostSeconds; seconds += frameTime_) {
        if (until()) return true;
        if (frame_++ % framesToReact_ == 0) pilot_.act();
        world.step(frameTime_);
    }
    return false;
}

bool Flight::play(float mostSeconds) {
    return playUntil([this] { return bool(resultsCamera()); }, mostSeconds);
}

ObjectRef Flight::resultsCamera() {
    const ObjectRef camera = childNamed(world.find("MissionStatistic"), "CAMERA");
    return isActive(camera) ? camera : ObjectRef{};
}
