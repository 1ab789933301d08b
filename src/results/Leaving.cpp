#include "results/Leaving.h"

#include "core/chosen_stage.h"
#include "engine/assets.h"
#include "graph/library.h"
#include "stage_interface/LevelLoader.h"

void Leaving::toMenu(const char* place) {
    results_.takesTaps = false;
    results_.world().preferences().set("GO_TO", place);
    sendSignal(results_, "toMainMenu");
}

void Leaving::toStage() {
    again_ = true;
    sendSignal(results_, "RESTART");
}

void Leaving::afterFilm() { sendSignal(results_, again_ ? "RESTART" : "toMainMenu"); }

void Leaving::loadMenu() {
    if (std::exchange(left_, true)) return;
    if (const int next = wayOn_.nextStage())
        results_.world().preferences().set(kChosenStage, toText(next));
    const ObjectRef loader = spawnAt(results_, "", "LoadingLevel", {0, 10000, 0});
    write(loader, &LevelLoader::LevelName, "MainMenu");
}

void Leaving::loadStage() {
    if (left_) return;
    Preferences& stored = results_.world().preferences();
    std::optional scene = stored.text(WayIntoStage::kLastStage, "1_1");
    if (contains(*scene, "_")) scene = WayIntoStage::partToPlay(*scene);
    if (!scene || !results_.world().assets().findScene(*scene)) {
        results_.takesTaps = true;  // the other ways out stay open
        return;
    }
    left_ = true;
    results_.world().log.info("Loading " + *scene);
    stored.set(WayIntoStage::kLastStage, *scene);
    wayIn_.take(*scene);
}
