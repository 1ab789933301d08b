#include "core/chosen_stage.h"

#include "engine/preferences.h"

std::string chosenStage(const Preferences& preferences) {
    return preferences.text(kChosenStage, "1");
}

void chooseStage(Preferences& preferences, std::string_view scene) {
    const std::string_view number = scene.substr(0, scene.find('_'));
    if (number.empty() || number.find_first_not_of("0123456789") != number.npos) return;
    preferences.set(kChosenStage, std::string(number));
    preferences.set("LAST STAGE", std::string(scene));
}

std::string deathMark(int stage) { return "SD" + std::to_string(stage); }
