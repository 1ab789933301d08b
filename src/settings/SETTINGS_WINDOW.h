#pragma once
// The settings: sound in five steps, music, the two ways to steer, and two links. What was chosen
// holds from the start of the menu on, also while the window is hidden.
#include <string>

#include "graph/library.h"
#include "interface/Freeze.h"
#include "interface/Tap.h"

class SETTINGS_WINDOW final : public LogicGraph {
public:
    static constexpr bool countsSteps = true;
    SETTINGS_WINDOW();
    EXPOSE(SOUND, MUSIC_1, MUSIC_0, MUSIC_ON, MUSIC_OFF, CAMERA, CLOSE, relative_controls,
           touch_controls, DROVANE, FACEBOOK, touch_controls_ACT, relative_controls_ACT,
           RELATIVE_CONTROLS, SOUND_VAL, MUSIC, SHOWED, DrovaneWWW, FaceBookWWW)

    ObjectRef CAMERA;
    ObjectList SOUND;                                         // bars; the first is there always
    NamedObject MUSIC_1{*this, "1"}, MUSIC_0{*this, "1"};     // seen while it is on, and off
    NamedObject MUSIC_ON{*this, "1"}, MUSIC_OFF{*this, "1"};  // switch it on and off
    NamedObject CLOSE{*this, "CLOSE"};
    NamedObject touch_controls{*this, "touch_controls"};
    NamedObject relative_controls{*this, "relative_controls"};
    ObjectRef touch_controls_ACT;  // the marks of the chosen one
    NamedObject relative_controls_ACT{*this, "relative_controls"};
    NamedObject DROVANE{*this, "DROVANE"}, FACEBOOK{*this, "MORE_GAMES"};
    std::string DrovaneWWW, FaceBookWWW;  // where they lead; without an address they don't show

    int SOUND_VAL = 0;
    bool MUSIC = false, RELATIVE_CONTROLS = false;
    bool SHOWED = false;

private:
    void begin();
    void apply();
    void show();
    void hide();

    void applySound();
    void showBar(ObjectRef bar);
    void applyMusic();
    void applyControls();

    void feelTap();
    void press(ObjectRef button);
    void steer(int way);

    ObjectList parts_;  // shown and hidden
    Freeze behind_{*this};
    Tap tap_{*this, CAMERA, layer::normal};
    ForEach<ObjectRef> bars_{*this, [this](const ObjectRef& bar) { showBar(bar); }};
};
