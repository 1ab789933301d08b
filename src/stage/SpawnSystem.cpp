#include "stage/SpawnSystem.h"

#include <algorithm>

#include "graph/library.h"

static const GraphType<SpawnSystem> type{"SpawnSystem"};

SpawnSystem::SpawnSystem() {
    onTrigger({.enter = [this](ObjectRef) { callUp(); }});
}

// Until a commander has answered, the zone keeps trying.
void SpawnSystem::callUp() {
    if (!restPoint_)
        return world().log.runtime(Log::warning, "There is no \"_RestPoint\" to call units from.");
    const ObjectRef commander = childNamed(restPoint_, SpwnUnit);
    switchComponent(commander, "CurentUnitManager_Component", true);
    const ObjectRef sender = childTagged(commander, "unitComander");
    if (!sender) return;
    sendUpwards(sender, "spawn", std::clamp(units_count, 1, 5));
    removeComponent(own(), "SpawnSystem_Component");
}
