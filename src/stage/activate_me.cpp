#include "stage/activate_me.h"

#include "graph/library.h"

static const GraphType<activate_me> type{"activate_me"};

activate_me::activate_me() {
    const auto switchAllOn = [this] {
        switchComponents(activateObj, components, true);
        removeComponent(own(), "activate_me_Component");
    };
    onGraphState(switchAllOn, {}, {});
}
