#pragma once
// The interface of a stage: coins and score, the boost panel with its slots, the pause menu.
#include "engine/assets.h"
#include "engine/clock.h"
#include "graph/holder.h"
#include "graph/steps.h"

class INGAME_GUI_PREPARE final : public LogicGraph {
public:
    INGAME_GUI_PREPARE();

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
    ObjectList HIDE_SPECIFIC;                   // not for sale in stages 4, 7 and 10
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

    // How many boosts a helicopter carries in flight, for whoever shows it before; 0: unknown.
    static int slotsOf(const std::string& helicopter, const Assets& assets);

private:
    static constexpr const char* kPanelClip = "BOOST_SHOP_FADE ANIM";  // slides the panel in
    // --- the stage begins
    void begin();
    void chooseLayout();
    void followScreen();
    void showScore();
    void settle();
    void beginFlight();

    // --- the boost panel (boost_panel.cpp)
    void openSlots();
    void openOrLock(ObjectRef slot);
    void showPanel();
    void showExtras();
    void showPanelForLesson();
    void hidePanel();
    void closePanel();
    void retireButtons();
    void showFlightData();
    void fadeFlightData(float alpha);
    void fadeButtons(float alpha);
    ObjectList saleButtons() const;

    // --- the pause (pause.cpp)
    void noteFocus();
    void pause();
    void stopClock();
    void resume();
    void closeMenu();
    void fadeMenu(float alpha);
    void moveButtons(Vec3 place);
    void showControls();
    void showMissions();  // missions.cpp

    // --- filming (filming.cpp)
    bool wantsFilm() const;
    void showFilmSwitch();
    void startFilm();
    void pauseFilm();
    void goOnFilming();

    NamedObject profile_{*this, "_PlayerDATA"}, hub_{*this, "_GlobalDATA"};
    NamedObject scoreLabel_{*this, "PLAYERSCORES"};
    // They share a place: what the player owns while boosts are sold, then what the flight brings.
    NamedObject balance_{*this, "PLAYERMONEY"}, flightCoins_{*this, "FLIGHT COINS"};
    NamedObject pauseButton_{*this, "PauseButton"};  // deaf until play begins
    NamedObject ruler_{*this, "distance"}, panelShade_{*this, "boost_BACKGROUND"};
    NamedObject revive_{*this, "REVIVE"}, menuButtons_{*this, "P_BUTTONS_CONTAINER"};
    NamedObject directControls_{*this, "touch_controls"},
        relativeControls_{*this, "relative_controls"};
    NamedObject startsFilming_{*this, "ON_rec"}, endsFilming_{*this, "OFF_rec"};
    ObjectRef touchMark_, relativeMark_;  // of the chosen way to steer

    int openSlots_ = 0;
    Vec3 buttonsShown_, buttonsHidden_;  // places of the pause menu's buttons
    ClockHold held_;                     // while the menu is open
    float menuTime_ = 0;                 // seconds in which it opens and closes
    bool heedsFocus_ = false;
    bool filmWasOff_ = false;  // at the last pause

    ClipPlay layout_{*this}, panelClip_{*this};
    ClipPlay panelCloses_{*this, [this] { closePanel(); }};
    ClipPlay lessonOpens_;
    SoundPlay menuSound_{*this};
    // In the order in which they change things within a frame.
    ForEach<ObjectRef> slotWalk_{*this, [this](ObjectRef slot) { openOrLock(slot); }};
    Interpolate<float> flightDataFade_{*this,
                                       {.bound = [this](float alpha) { fadeFlightData(alpha); }}};
    Interpolate<float> buttonFade_{*this, {.bound = [this](float alpha) { fadeButtons(alpha); }}};
    Interpolate<float> menuFadeIn_{
        *this,
        {.bound = [this](float alpha) { fadeMenu(alpha); }, .finished = [this] { stopClock(); }}};
    Interpolate<float> menuFadeOut_{
        *this,
        {.bound = [this](float alpha) { fadeMenu(alpha); }, .finished = [this] { closeMenu(); }}};
    Interpolate<Vec3> buttonsIn_, buttonsOut_;
    Interpolate<float> shadeFade_;
    Delay settled_{*this, [this] { beginFlight(); }};
};
