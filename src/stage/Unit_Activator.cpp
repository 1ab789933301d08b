#include "stage/Unit_Activator.h"

#include "stage/waking.h"

static const GraphType<Unit_Activator> type{"Unit_Activator"};

static const std::vector<std::string> kComponents{
    "Unit_ForwardMove_Component", "Unit_Air_Component",        "Unit_Projector_Component",
    "Unit_Building_Component",    "Unit_Helicopter_Component", "Unit_3Guns_Component"};

Unit_Activator::Unit_Activator() {
    const auto remember = [this](ObjectRef touched) { ColliderToAct = touched; };
    onTrigger({.enter =
                   [this](ObjectRef touched) {
                       ColliderToAct = touched;
                       wakeUp(*this, touched, kComponents);
                   },
               .stay = remember,
               .exit = remember});
}
