// The pause menu shows how far the stage's missions are.
#include "stage_interface/INGAME_GUI_PREPARE.h"
#include "stage_interface/mission_row.h"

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
    constexpr Vec3 fullBar{498, 69, 1};
    showMissionRow(missions[0], MISSION_TASK_A, MISSION_PROGRESS_A, fullBar);
    showMissionRow(missions[1], MISSION_TASK_B, MISSION_PROGRESS_B, fullBar);
    showMissionRow(missions[2], MISSION_TASK_C, MISSION_PROGRESS_C, fullBar);
}
