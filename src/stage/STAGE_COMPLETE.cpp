#include "stage/STAGE_COMPLETE.h"

#include "core/_PlayerDATA.h"
#include "core/chosen_stage.h"
#include "graph/library.h"

static const GraphType<STAGE_COMPLETE> type{"STAGE_COMPLETE"};

STAGE_COMPLETE::STAGE_COMPLETE() {
    onStart([this] { mark(); });
}

void STAGE_COMPLETE::mark() {
    setPosition(own(), {999999, 99999, 999999});
    if (!outcome_.win()) return;
    world().preferences().set(deathMark(read(profile_, &PlayerDATA::STAGE_NUMBER)), 0.f);
}
