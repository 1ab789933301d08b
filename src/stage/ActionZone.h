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
    void awaitPlayer();
    void begin();
    void whenBegun(ObjectRef touched, Action action);
    void tell(ObjectRef touched, const char* signal);

    WatchedObject wakeUpZone_{*this, "ACTIVATION_ZONE"}, actionZone_{*this, "ACTION_ZONE"};
    WatchedObject stopZone_{*this, "STOP_ACTION_ZONE"};
    NamedObject border_{*this, "DEACTIVATION_ZONE"};
    // Units set themselves up in the first frames of a stage and fall asleep then, and nobody
    // fights a player who can't steer yet. What stands in a zone from the beginning is told
    // afterwards, or it would sleep for good.
    bool begun_ = false;
    std::vector<Action> early_;
    Delay nextLook_{*this, [this] { awaitPlayer(); }}, beginning_{*this, [this] { begin(); }};
};
