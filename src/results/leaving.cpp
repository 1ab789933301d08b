// The ways out of the results: into the menu, or into the stage again.
#include <optional>

#include "graph/library.h"
#include "results/FINAL_STATISTIC.h"
#include "stage_interface/LevelLoader.h"

namespace {
constexpr const char* kLastStage = "LAST STAGE";

// "5_2" is the second part of stage 5. Stage 4 has only its third, and after the third the first
// comes again. Nothing for a part that doesn't exist.
std::optional<std::string> partToPlay(std::string_view lastPlayed) {
    const auto stage = std::string(lastPlayed.substr(0, lastPlayed.find('_')));
    if (stage == "4") return "4_3";
    const int part = toInt(lastPlayed.substr(lastPlayed.rfind('_') + 1));
    if (part > 3) return {};
    return stage + "_" + toText(part == 3 ? 1 : part);
}
}  // namespace

void FINAL_STATISTIC::leaveTo(const char* place) {
    takesTaps_ = false;
    world().preferences().set("GO_TO", place);
    sendSignal(*this, "toMainMenu");
}

void FINAL_STATISTIC::loadMenu() {
    const ObjectRef loader = spawnAt(*this, "", "LoadingLevel", {0, 10000, 0});
    write(loader, &LevelLoader::LevelName, "MainMenu");
}

void FINAL_STATISTIC::restart() {
    stageToLoad_ = world().preferences().text(kLastStage, "1_1");
    if (contains(stageToLoad_, "_")) {
        const auto stage = partToPlay(stageToLoad_);
        if (!stage) {
            takesTaps_ = true;  // the other ways out stay open
            return;
        }
        stageToLoad_ = *stage;
        world().log.info("Loading " + stageToLoad_);
        world().preferences().set(kLastStage, stageToLoad_);
    }
    loadingPanel_.at({0, 0, 50000}, {}, "GUI", "loading_PANEL");
}
