// The ways out of the results: into the menu, or into the stage again.
#include "engine/assets.h"
#include "graph/library.h"
#include "results/FINAL_STATISTIC.h"
#include "stage_interface/LevelLoader.h"

void FINAL_STATISTIC::leaveTo(const char* place) {
    takesTaps_ = false;
    world().preferences().set("GO_TO", place);
    sendSignal(*this, "toMainMenu");
}

// The first way out counts: the end of a film may lead out as well.
void FINAL_STATISTIC::loadMenu() {
    if (std::exchange(left_, true)) return;
    if (const int next = wayOn_.nextStage()) world().preferences().set("STAGE", toText(next));
    const ObjectRef loader = spawnAt(*this, "", "LoadingLevel", {0, 10000, 0});
    write(loader, &LevelLoader::LevelName, "MainMenu");
}

void FINAL_STATISTIC::restart() {
    if (left_) return;
    Preferences& stored = world().preferences();
    std::optional scene = stored.text(StageRoad::kLastStage, "1_1");
    if (contains(*scene, "_")) scene = StageRoad::partToPlay(*scene);
    if (!scene || !world().assets().findScene(*scene)) {
        takesTaps_ = true;  // the other ways out stay open
        return;
    }
    left_ = true;
    world().log.info("Loading " + *scene);
    stored.set(StageRoad::kLastStage, *scene);
    road_.take(*scene);
}
