#include "results/OutcomePicture.h"

#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "hub/GlobalVaraibles_Collection.h"
#include "player/equipped.h"
#include "progress/StageTable.h"

void OutcomePicture::prepare(bool won) {
    choose(won);
    placeHelicopter(won);
}

void OutcomePicture::show(bool won) {
    choose(won);
    if (won) celebrate();
}

void OutcomePicture::choose(bool won) {
    switchObject(results_.STAGE_WIN_inchek, won, Depth::withDescendants);
    switchObject(results_.STAGE_LOSE_incheck, !won, Depth::withDescendants);
}

// It also stands on the button to the hangar.
void OutcomePicture::placeHelicopter(bool flies) {
    const std::string name = equippedHelicopter(results_.world());
    for (const ObjectRef& place :
         childrenTagged(results_.own(), "helicopter", Depth::withDescendants)) {
        const ObjectRef helicopter =
            spawnAt(results_, "", name, positionOf(place), rotationOf(place), place);
        switchComponent(helicopter, "AudioSource", false);
        switchComponents(childrenTagged(helicopter, "mesh"), {"Animation"}, flies);
    }
}

// A lap around what was beaten. After the last stage the game is won: what its briefing asked for
// is done.
void OutcomePicture::celebrate() {
    const ObjectRef picture = results_.STAGE_WIN_inchek;
    const int stage = read(results_.profile, &PlayerDATA::STAGE_NUMBER);
    const bool last = stage == results_.world().shared<StageTable>().last();
    const ObjectRef victory = spawnAt(results_, "RESULTS", last ? "TRIUMPH" : "VICTORY",
                                      positionOf(picture), rotationOf(picture), picture);
    const ObjectRef islet = childNamed(victory, "BEATEN");
    spawnAt(results_, "BEATEN", toText(stage), positionOf(islet), rotationOf(islet), islet);
    lap_.begin(childTagged(picture, "helicopter", Depth::withDescendants), "LAP OF HONOUR",
               {.loop = true});
    if (!last) return;
    const auto briefings = read(results_.hub, &GlobalVaraibles_Collection::brifStages);
    write(childNamed(victory, "BRIEFING"), &Label::text, entry(results_, briefings, stage - 1));
    switchOff(childNamed(picture, "TEXT"));
}
