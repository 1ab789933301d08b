#include "stage/ActionZone.h"

#include "graph/library.h"
#include "stage/waking.h"

static const GraphType<ActionZone> type{"ActionZone"};

ActionZone::ActionZone() {
    const auto remember = [this](ObjectRef touched) { ColliderToAct = touched; };
    onTrigger(wakeUpZone_,
              {.enter =
                   [this](ObjectRef touched) {
                       ColliderToAct = touched;
                       whenSetUp([=, this] { wakeUp(*this, touched, UNITS_COMPONENTS); });
                   },
               .stay = remember,
               .exit = remember});
    const auto order = [this](const char* signal) {
        return [=, this](ObjectRef touched) { whenSetUp([=, this] { tell(touched, signal); }); };
    };
    onTrigger(actionZone_, {.enter = order("A"), .exit = order("SA")});
    onTrigger(stopZone_, {.enter = order("SA")});
    onStart([this] { settingUp_.begin(0.5f); });
}

void ActionZone::whenSetUp(Action action) {
    unitsSetUp_ ? action() : early_.push_back(std::move(action));
}

void ActionZone::tell(ObjectRef touched, const char* signal) {
    const ObjectRef unit = parentOf(touched);
    if (!hasTag(touched, "enemy") || !unit) return;
    switchComponents({unit}, UNITS_COMPONENTS, true);
    sendSignal(*this, "AWAKE", unit);
    sendSignal(*this, signal, unit);
}
