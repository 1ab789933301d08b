#include "stage_interface/WayIntoStage.h"

#include "graph/library.h"
#include "stage_interface/LOADING_PANEL.h"

WayIntoStage::WayIntoStage(LogicGraph& graph)
    : panel_(graph, [this](ObjectRef panel) { write(panel, &LOADING_PANEL::LevelName, scene_); }) {}

void WayIntoStage::take(std::string scene) {
    scene_ = std::move(scene);
    panel_.at({0, 0, 50000}, {}, "GUI", "loading_PANEL");
}

std::optional<std::string> WayIntoStage::partToPlay(std::string_view lastPlayed) {
    const auto stage = std::string(lastPlayed.substr(0, lastPlayed.find('_')));
    if (stage == "4") return "4_3";
    const int part = toInt(lastPlayed.substr(lastPlayed.rfind('_') + 1));
    if (part > 3) return {};
    return stage + "_" + toText(part == 3 ? 1 : part);
}
