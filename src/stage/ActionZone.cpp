#include "stage/ActionZone.h"

#include "graph/library.h"
#include "stage/waking.h"

static const GraphType<ActionZone> type{"ActionZone"};

ActionZone::ActionZone() {
    const auto remember = [this](ObjectRef touched) { ColliderToAct = touched; };
    onTrigger(wakeUpZone_, {.enter =
                                [this](ObjectRef touched) {
                                    ColliderToAct = touched;
                                    wakeUp(*this, touched, UNITS_COMPONENTS);
                                },
                            .stay = remember,
                            .exit = remember});
    onTrigger(actionZone_, {.enter = [this](ObjectRef touched) { tell(touched, "A"); },
                            .exit = [this](ObjectRef touched) { tell(touched, "SA"); }});
    onTrigger(stopZone_, {.enter = [this](ObjectRef touched) { tell(touched, "SA"); }});
}

void ActionZone::tell(ObjectRef touched, const char* signal) {
    const ObjectRef unit = parentOf(touched);
    if (!hasTag(touched, "enemy") || !unit) return;
    switchComponents({unit}, UNITS_COMPONENTS, true);
    sendSignal(*this, "AWAKE", unit);
    sendSignal(*this, signal, unit);
}
