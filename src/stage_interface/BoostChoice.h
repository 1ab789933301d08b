#pragma once
// The panel on which the player chooses boosts while the helicopter flies in. The helicopter opens
// and closes it (player/TakeOff.h); each button sells by itself (BOOST_BUTTON_BUY).
#include "stage_interface/FlightFilm.h"
#include "stage_interface/FlightLabels.h"

class BoostChoice {
public:
    BoostChoice(INGAME_GUI_PREPARE& display, FlightLabels& flightLabels, FlightFilm& film)
        : display_(display), flightLabels_(flightLabels), film_(film) {}

    void putAway();  // before the stage is seen
    void open();
    void openForLesson();
    void close();
    void endSale();  // the last slot is taken

private:
    void showExtras(int stage);
    void beginLesson();
    void beginFlight();
    void fadeButtons(float alpha);
    void fadeShade(float alpha);
    ObjectList buttons() const;

    static constexpr const char* kClip = "BOOST_SHOP_FADE ANIM";  // slides the panel in

    INGAME_GUI_PREPARE& display_;
    FlightLabels& flightLabels_;
    FlightFilm& film_;
    NamedObject profile_{display_, "_PlayerDATA"}, shade_{display_, "boost_BACKGROUND"};
    ClipPlay slides_{display_};
    ClipPlay closes_{display_, [this] { beginFlight(); }};
    ClipPlay lessonOpens_{display_, [this] { beginLesson(); }};
    Interpolate<float> buttonFade_{display_,
                                   {.bound = [this](float alpha) { fadeButtons(alpha); }}};
    Interpolate<float> shadeFade_{display_, {.bound = [this](float alpha) { fadeShade(alpha); }}};
};
