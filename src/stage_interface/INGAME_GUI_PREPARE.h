#pragma once
// The display of a stage: coins and score, the choice of boosts, the pause menu. Here stands what
// scene data and other graphs know of it; parts.h lists its parts.
#include <memory>
#include <string>

#include "graph/holder.h"
#include "graph/steps.h"

class INGAME_GUI_PREPARE final : public LogicGraph {
public:
    INGAME_GUI_PREPARE();
    ~INGAME_GUI_PREPARE() override;

    std::string ANIMATION_TO_SET_SCREEN;  // clip that lays the parts out for this screen
    NamedObject B_SHOP{*this, "SHOP"};    // the boost panel
    ObjectList BOOST_SLOTS;               // where bought boosts go, the free ones
    ObjectList INSTABOOST_SLOTS;          // the same for boosts that work at once
    NamedObject BUY_AIRSTRIKE{*this, "BUY_AIRSTRIKE"};  // the buttons that sell boosts
    NamedObject BUY_ARTSTRIKE{*this, "BUY_ARTSTRIKE"};
    NamedObject BUY_DRONES{*this, "BUY_DRONES"};
    NamedObject BUY_FLAYERS{*this, "BUY_FLAYERS"};
    NamedObject BUY_HEAL{*this, "BUY_HEAL"};
    NamedObject BUY_SATELLITE{*this, "BUY_SATELLITE"};
    std::vector<std::string> HELICOPTERS_LIST;  // the first opens one slot, the second two ...
    ObjectList HIDE_SPECIFIC;                   // sell the head start: not in every stage
    NamedObject S4{*this, "SHOP"};              // what the panel shows in stage 4 only, and so on
    NamedObject S7{*this, "SHOP"};
    ObjectList S10;
    ObjectList S11;
    ObjectList S12;
    ObjectList S13;
    ObjectList S14;
    ObjectList S15;
    ObjectList S_OTHER;
    NamedObject PAUSE_MENU{*this, "PAUSE_MENU"};
    NamedObject MISSION_TASK_A{*this, "MISSION TASK B"};  // texts of the three missions
    NamedObject MISSION_TASK_B{*this, "MISSION TASK B"};
    NamedObject MISSION_TASK_C{*this, "MISSION TASK B"};
    NamedObject MISSION_PROGRESS_A{*this, "MISSION TASK B"};  // their bars
    NamedObject MISSION_PROGRESS_B{*this, "MISSION TASK B"};
    NamedObject MISSION_PROGRESS_C{*this, "MISSION TASK B"};
    std::string sPauseIn;  // sounds
    std::string sPauseOut;
    ObjectList UIAnchors;    // lose their anchors once all stand in their places
    float SCREEN_WIDTH = 0;  // pixels
    float SCREEN_HEIGHT = 0;
    bool RECORD = true;  // the player wants the flight filmed, as of the last pause

    EXPOSE(ANIMATION_TO_SET_SCREEN, B_SHOP, BOOST_SLOTS, INSTABOOST_SLOTS, BUY_AIRSTRIKE,
           BUY_ARTSTRIKE, BUY_DRONES, BUY_FLAYERS, BUY_HEAL, BUY_SATELLITE, HELICOPTERS_LIST,
           HIDE_SPECIFIC, S4, S7, S10, S11, S12, S13, S14, S15, S_OTHER, PAUSE_MENU, MISSION_TASK_A,
           MISSION_TASK_B, MISSION_TASK_C, MISSION_PROGRESS_A, MISSION_PROGRESS_B,
           MISSION_PROGRESS_C, sPauseIn, sPauseOut, UIAnchors, SCREEN_WIDTH, SCREEN_HEIGHT, RECORD)

private:
    void settle();
    void beginFlight();

    NamedObject revive_{*this, "REVIVE"};
    const std::unique_ptr<struct DisplayParts> parts_;
    Delay settled_{*this, [this] { beginFlight(); }};
};
