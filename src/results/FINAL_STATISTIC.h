#pragma once
// The end of a stage. During the flight it keeps count of what is earned; then it pays, shows a
// banner and the results, and leads on: to the map, to the hangar, or into the stage again. Here
// stands what data sets and others read; parts.h lists the parts that do the work.
#include <memory>
#include <string>

#include "graph/holder.h"
#include "graph/steps.h"

class FINAL_STATISTIC final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true, countsSteps = true;
    FINAL_STATISTIC();
    ~FINAL_STATISTIC() override;
    static void expose(Exposed<FINAL_STATISTIC>& values);

    void reward(float distance);  // with the coins that so much of the way brings

    // --- what is earned
    float DISTANCE_COEF = 0.05f;      // coins per unit of distance
    int UNITS_COEF = 10;              // worth of an enemy
    int DISTANCE_LUT = 0;             // coins for the distance
    int KILLED_LUT = 0;               // worth of the enemies; earns no coins
    int STARS_LUT = 0;                // worth of the stars; earns no coins
    int MONEY_ONLEVEL_START = 0;      // coins before the flight
    int MONEY_ONSTATISTIC_START = 0;  // and after it, without what it earned
    int SCORES_ONLEVEL_START = 0;

    // --- labels and buttons
    NamedObject z_MONEY_EARNED{*this, "MONEY_EARNED"}, z_MONEY_TOTAL{*this, "MONEY_TOTAL"};
    NamedObject z_SCORES_EARNED{*this, "SCORES_EARNED"}, z_SCORES_TOTAL{*this, "SCORES_TOTAL"};
    NamedObject Z_TO_MAP{*this, "TO_MAP"}, Z_TO_HANGAR{*this, "TO_HANGAR"};
    NamedObject Z_QUICK_START{*this, "QUICK_START"};  // plays the stage again
    NamedObject z_x2Money{*this, "moneyX2"};          // doubles the coins for a film
    NamedObject fb_login_BUTTON{*this, "fb_login"};
    NamedObject ShareEverPlay_obj{*this, "ShareEverPlay"};

    // --- the window
    NamedObject Z_CAMERA{*this, "CAMERA"};
    ObjectList HIDED;                                     // comes with the results
    NamedObject STAGE_END{*this, "STAGE_END"};            // the banner before them
    NamedObject STAGE_END_CONT{*this, "STAGE_END_CONT"};  // moves it
    NamedObject STAGE_WIN{*this, "LOSE"}, STAGE_LOSE{*this, "LOSE"};
    NamedObject STAGE_WIN_PANEL{*this, "LOSE"}, STAGE_LOSE_PANEL{*this, "LOSE"};
    // The pictures above the results.
    NamedObject STAGE_WIN_inchek{*this, "LOSE"}, STAGE_LOSE_incheck{*this, "LOSE"};
    ObjectRef Z_Chalanges;  // the small missions
    std::string s_win, s_lose, s_finishCount;
    float s_WL_delay = 0.5f;  // seconds until the sound of victory or defeat

    // --- advertising
    bool initADDS = true;
    bool IS_DARODU_SHOW = false;  // the coins can be doubled
    NamedObject ADD_LOAD_TRIGGER{*this, "ADD_LOAD_TRIGGER"};
    NamedObject FACEBOOK{*this, "_FACEBOOK"};

    // --- set by scenes, used by nobody
    int LIST_SIZE = 0;
    ObjectList z_RaitingTable, epHide;
    NamedObject Z_internet_error{*this, "internet error"};
    NamedObject ShareEverPlay_screenshot{*this, "ShareEverPlay"};
    ObjectRef ShareEverPlay_CoinsText;

    // --- shared by the parts
    NamedObject profile{*this, "_PlayerDATA"}, hub{*this, "_GlobalDATA"},
        services{*this, "_ZezeDevo"};
    bool takesTaps = false;  // the buttons are there, and none is still at work

    int reportedStage() const;  // for analytics

private:
    friend struct ResultsParts;

    void begin();
    void hideWindow();
    void endStage();
    void bookDeeds();
    void reportStage();
    void openWindow();
    void showResults();
    void openButtons();
    void feelTap();
    void hasten();

    bool touched_ = false;  // by a finger that came down while the results counted
    Delay hidePause_{*this, [this] { hideWindow(); }};
    const std::unique_ptr<struct ResultsParts> parts_;
};
