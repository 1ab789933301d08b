#include "stage_interface/PauseMissions.h"

#include "stage_interface/mission_row.h"

void PauseMissions::show() {
    const ObjectRef slots = findObject(display_, "MissionsSlots");
    const auto missionIn = [&](const char* slot) { return firstChild(childNamed(slots, slot)); };
    const struct {
        ObjectRef mission, text, bar;
    } rows[] = {{missionIn("A"), display_.MISSION_TASK_A, display_.MISSION_PROGRESS_A},
                {missionIn("B"), display_.MISSION_TASK_B, display_.MISSION_PROGRESS_B},
                {missionIn("C"), display_.MISSION_TASK_C, display_.MISSION_PROGRESS_C}};
    if (!slots) {  // a stage without missions shows no empty rows
        for (const auto& row : rows) switchOff(parentOf(row.text), Depth::withDescendants);
        return;
    }
    for (const auto& row : rows)
        if (!row.mission) return;
    for (const auto& row : rows) showMissionRow(row.mission, row.text, row.bar, {498, 69, 1});
}
