#pragma once
// A row that tells of a small mission: what to do, and a bar for how far it is. The place of
// a reward, or of what is finished, shows no row.
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "progress/CHALANGE_BUTTON.h"

inline void showMissionRow(ObjectRef mission, ObjectRef text, ObjectRef bar, Vec3 fullBar) {
    const auto* button = graphOn<CHALANGE_BUTTON>(mission);
    if (!button) return switchOff(parentOf(text), Depth::withDescendants);
    write(text, &Label::text, button->taskGoal_TEXT);
    write(childNamed(parentOf(text), "GOAL"), &Sprite::picture,
          read(childNamed(mission, "GOAL"), &Sprite::picture));
    fullBar.x *= button->MISSION_PROGRESS;
    setScale(bar, fullBar);
}
