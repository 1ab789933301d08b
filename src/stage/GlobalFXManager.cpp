#include "stage/GlobalFXManager.h"

#include "graph/library.h"

static const GraphType<GlobalFXManager> type{"GlobalFXManager"};

GlobalFXManager::GlobalFXManager() {
    onLateStart([this] { hide(); });
}

void GlobalFXManager::hide() {
    if ((bonus = childrenTagged(own(), "bonus")).empty()) return;
    if ((M_SLOT = childrenTagged(own(), "M_SLOT")).empty()) return;
    if ((G_SLOT = childrenTagged(own(), "G_SLOT")).empty()) return;
    for (const ObjectList* found : {&G_SLOT, &M_SLOT, &bonus})
        switchOff(*found, Depth::withDescendants);
}
