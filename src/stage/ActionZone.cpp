#include "stage/ActionZone.h"

#include "graph/library.h"
#include "player/PlayerControls.h"
#include "stage/waking.h"

static const GraphType<ActionZone> type{"ActionZone"};

ActionZone::ActionZone() {
    const auto remember = [this](ObjectRef touched) { ColliderToAct = touched; };
    onTrigger(wakeUpZone_,
              {.enter =
                   [this](ObjectRef touched) {
                       ColliderToAct = touched;
                       whenBegun(touched, [=, this] { wakeUp(*this, touched, UNITS_COMPONENTS); });
                   },
               .stay = remember,
               .exit = remember});
    const auto order = [this](const char* signal) {
        return [=, this](ObjectRef touched) {
            whenBegun(touched, [=, this] { tell(touched, signal); });
        };
    };
    onTrigger(actionZone_, {.enter = order("A"), .exit = order("SA")});
    onTrigger(stopZone_, {.enter = order("SA")});
    onStart([this] { awaitPlayer(); });
}

void ActionZone::awaitPlayer() {
    const auto* player = graphOn<PlayerControls>(master());
    if (player && !player->StartCheksDone) return nextLook_.begin(0.1f);
    beginning_.begin(0.5f);
}

void ActionZone::begin() {
    begun_ = true;
    for (const Action& action : std::exchange(early_, {})) action();
}

void ActionZone::whenBegun(ObjectRef touched, Action action) {
    if (begun_) return action();
    early_.push_back([=, this] {
        // A distance boost has left it behind.
        if (positionOf(touched).z > positionOf(border_).z) action();
    });
}

void ActionZone::tell(ObjectRef touched, const char* signal) {
    const ObjectRef unit = parentOf(touched);
    if (!hasTag(touched, "enemy") || !unit) return;
    switchComponents({unit}, UNITS_COMPONENTS, true);
    sendSignal(*this, "AWAKE", unit);
    sendSignal(*this, signal, unit);
}
