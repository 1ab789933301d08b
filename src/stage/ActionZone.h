#pragma once
// The zones that travel with the player: one wakes the units ahead, one tells them to act while
// they are in reach, one tells them to stop.
#include <utility>

#include "graph/holder.h"
#include "graph/steps.h"

class ActionZone final : public LogicGraph {
public:
    ActionZone();

    std::vector<std::string> UNITS_COMPONENTS{
        "AIR_BOMB_Component",      "Unit_ForwardMove_Component", "Unit_Air_Component",
        "Unit_Building_Component", "Unit_Projector_Component",   "Unit_Helicopter_Component",
        "Unit_3Guns_Component",    "UNIT_UH1_Component",         "Unit_turretEMI_Component",
        "Unit_CAR_Component"};
    ObjectRef ColliderToAct;  // what touched the wake-up zone last

    EXPOSE(UNITS_COMPONENTS, ColliderToAct)

private:
    void whenSetUp(Action action);
    void tell(ObjectRef touched, const char* signal);

    WatchedObject wakeUpZone_{*this, "ACTIVATION_ZONE"}, actionZone_{*this, "ACTION_ZONE"};
    WatchedObject stopZone_{*this, "STOP_ACTION_ZONE"};
    // Units set themselves up in the first frames of a stage and fall asleep then. Those that stand
    // in a zone from the beginning are told afterwards, or they would sleep for good.
    bool unitsSetUp_ = false;
    std::vector<Action> early_;
    Delay settingUp_{*this, [this] {
                         unitsSetUp_ = true;
                         for (const Action& action : std::exchange(early_, {})) action();
                     }};
};
