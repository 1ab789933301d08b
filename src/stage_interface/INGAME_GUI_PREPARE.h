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

    // --- the choice of boosts
    NamedObject B_SHOP{*this, "SHOP"};          // its panel
    ObjectList BOOST_SLOTS;                     // where bought boosts go, the free ones
    ObjectList INSTABOOST_SLOTS;                // the same for boosts that work at once
    std::vector<std::string> HELICOPTERS_LIST;  // the first opens one slot, the second two ...
    NamedObject BUY_AIRSTRIKE{*this, "BUY_AIRSTRIKE"}, BUY_ARTSTRIKE{*this, "BUY_ARTSTRIKE"},
        BUY_DRONES{*this, "BUY_DRONES"}, BUY_FLAYERS{*this, "BUY_FLAYERS"},
        BUY_HEAL{*this, "BUY_HEAL"}, BUY_SATELLITE{*this, "BUY_SATELLITE"};
    // What the panel shows in stage 4 only, and so on; in all others S_OTHER.
    NamedObject S4{*this, "SHOP"}, S7{*this, "SHOP"};
    ObjectList S10, S11, S12, S13, S14, S15, S_OTHER;
    ObjectList HIDE_SPECIFIC;  // sells the head start: gone where a stage has none

    // --- the pause menu
    NamedObject PAUSE_MENU{*this, "PAUSE_MENU"};
    NamedObject MISSION_TASK_A{*this, "MISSION TASK B"}, MISSION_TASK_B{*this, "MISSION TASK B"},
        MISSION_TASK_C{*this, "MISSION TASK B"};  // texts; the parent of each is its row
    NamedObject MISSION_PROGRESS_A{*this, "MISSION TASK B"},
        MISSION_PROGRESS_B{*this, "MISSION TASK B"}, MISSION_PROGRESS_C{*this, "MISSION TASK B"};
    std::string sPauseIn, sPauseOut;  // sounds
    bool RECORD = true;               // the player wants the flight filmed, as of the last pause

    // --- the screen
    float SCREEN_WIDTH = 0, SCREEN_HEIGHT = 0;  // pixels
    std::string ANIMATION_TO_SET_SCREEN;        // clip that lays the parts out for it
    ObjectList UIAnchors;                       // lose their anchors once all stand in their places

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
