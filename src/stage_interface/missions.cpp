// The pause menu shows how far the stage's missions are.
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "progress/CHALANGE_BUTTON.h"
#include "stage_interface/INGAME_GUI_PREPARE.h"

void INGAME_GUI_PREPARE::showMissions() {
    const ObjectRef slots = findObject(*this, "MissionsSlots");
    if (!slots) {  // a stage without missions shows no empty rows
        for (const ObjectRef& text : {MISSION_TASK_A, MISSION_TASK_B, MISSION_TASK_C})
            switchOff(parentOf(text), Depth::withDescendants);
        return;
    }
    const ObjectRef missions[] = {firstChild(childNamed(slots, "A")),
                                  firstChild(childNamed(slots, "B")),
                                  firstChild(childNamed(slots, "C"))};
    if (!missions[0] || !missions[1] || !missions[2]) return;
    showMission(missions[0], MISSION_TASK_A, MISSION_PROGRESS_A);
    showMission(missions[1], MISSION_TASK_B, MISSION_PROGRESS_B);
    showMission(missions[2], MISSION_TASK_C, MISSION_PROGRESS_C);
}

void INGAME_GUI_PREPARE::showMission(ObjectRef mission, ObjectRef text, ObjectRef bar) {
    if (!graphOn<CHALANGE_BUTTON>(mission))  // finished, or a reward
        return switchOff(parentOf(text), Depth::withDescendants);
    write(text, &Label::text, read(mission, &CHALANGE_BUTTON::taskGoal_TEXT));
    setScale(bar, {read(mission, &CHALANGE_BUTTON::MISSION_PROGRESS) * 498, 69, 1});
}
