#pragma once
// The pause menu opens and closes; behind it the game stands still, and goes on at the speed it
// had. What is tapped there is dealt with by player/PauseMenu.
#include "engine/clock.h"
#include "stage_interface/FlightFilm.h"

class PauseWindow {
public:
    PauseWindow(INGAME_GUI_PREPARE& display, FlightFilm& film) : display_(display), film_(film) {}

    void putAway();                           // before the stage is seen
    void heedFocus() { heedsFocus_ = true; }  // from now on
    void noteFocus();
    void open();
    void resume();
    void letGo() { held_.end(); }  // of the clock

private:
    void stopClock();
    void close();
    void fade(float alpha);
    float slideTime() const;
    void moveButtons(Vec3 place);

    INGAME_GUI_PREPARE& display_;
    FlightFilm& film_;
    NamedObject buttons_{display_, "P_BUTTONS_CONTAINER"};
    Vec3 shown_, hidden_;  // places of the buttons
    ClockHold held_;       // while the menu is open
    bool heedsFocus_ = false;

    SoundPlay sound_{display_};
    Interpolate<float> fadeIn_{
        display_,
        {.bound = [this](float alpha) { fade(alpha); }, .finished = [this] { stopClock(); }}};
    Interpolate<float> fadeOut_{
        display_, {.bound = [this](float alpha) { fade(alpha); }, .finished = [this] { close(); }}};
    Interpolate<Vec3> buttonsIn_{display_,
                                 {.changed = [this](Vec3 place) { moveButtons(place); },
                                  .finished = [this] { moveButtons(shown_); }}};
    Interpolate<Vec3> buttonsOut_{display_,
                                  {.changed = [this](Vec3 place) { moveButtons(place); },
                                   .finished = [this] { moveButtons(hidden_); }}};
};
