#include "stage/ComponentsActivator.h"

#include "graph/library.h"

static const GraphType<ComponentsActivator> type{"ComponentsActivator"};

ComponentsActivator::ComponentsActivator() {
    onTrigger({.enter = [this](ObjectRef) {
        switchComponent(parentOf(own()), "GroundStaticUnitAI_Component", true);
        destroy(own());
    }});
}
