#include "stage_interface/SceneCrossing.h"

#include "graph/library.h"

SceneCrossing::SceneCrossing(LogicGraph& curtain, Action arrived)
    : curtain_(curtain),
      wait_(curtain, std::move(arrived)),
      fade_(curtain, {.bound = [this](float volume) { setVolume(volume); }}) {}

void SceneCrossing::setVolume(float volume) { curtain_.world().listenerVolume = volume; }

void SceneCrossing::fadeSoundOut() {
    volume_ = static_cast<float>(curtain_.world().preferences().integer("SOUND", 2)) * 0.25f;
    fade_.begin(volume_, 0, 1, {.smooth = true});
}

void SceneCrossing::fadeSoundIn() { fade_.begin(0, volume_, 1, {.smooth = true}); }

void SceneCrossing::enter(std::string_view scene) {
    curtain_.world().loadScene(scene);
    wait_.begin(1);
    keepAcrossScenes(curtain_.own());
}
