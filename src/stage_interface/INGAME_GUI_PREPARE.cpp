#include "stage_interface/INGAME_GUI_PREPARE.h"

#include "core/_PlayerDATA.h"
#include "engine/device.h"
#include "engine/visuals/growth.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const GraphType<INGAME_GUI_PREPARE> type{"INGAME_GUI_PREPARE"};

INGAME_GUI_PREPARE::INGAME_GUI_PREPARE()
    : lessonOpens_(*this, [this] { world().clock.set(0.001f); }),
      buttonsIn_(*this, {.changed = [this](Vec3 place) { moveButtons(place); },
                         .finished = [this] { moveButtons(buttonsShown_); }}),
      buttonsOut_(*this, {.changed = [this](Vec3 place) { moveButtons(place); },
                          .finished = [this] { moveButtons(buttonsHidden_); }}),
      shadeFade_(*this, {.bound = [this](float alpha) { setAlpha<Sprite>(panelShade_, alpha); }}) {
    onStart([this] { begin(); });
    onLateStart([this] { settle(); });
    onPerFrame([this] { followScreen(); });
    onFocus([this](bool) { noteFocus(); });
    onSignal("SHOW_BOOST_TUT", [this] { showPanelForLesson(); });
    onSignal("SHOW_BOOST", [this] { showPanel(); });
    onSignal("HIDE_BOOST", [this] { hidePanel(); });
    onSignal("HIDE_ACT_BOOSTS", [this] { retireButtons(); });
    onSignal("SHOW_REVIVE", [this] { switchOn(revive_, Depth::withDescendants); });
    onSignal("HIDE_REVIVE", [this] { switchOff(revive_, Depth::withDescendants); });
    onGraphState({}, [this] { held_.end(); }, {});  // nobody could end the pause any more
    onSignal("SET PAUSE", [this] { pause(); });
    onSignal("UNPAUSE", [this] { resume(); });
    onSignal("CONTROLS", [this] { showControls(); });
    onSignal("SET RECORD", [this] { showFilmSwitch(); });
    onSignal("SET MM DATA", [this] { showMissions(); });
}

void INGAME_GUI_PREPARE::begin() {
    touchMark_ = childTagged(directControls_, "active");
    relativeMark_ = childTagged(relativeControls_, "active");
    chooseLayout();
    showScore();
    openSlots();
}

void INGAME_GUI_PREPARE::chooseLayout() {
    SCREEN_WIDTH = static_cast<float>(world().device().width);
    SCREEN_HEIGHT = static_cast<float>(world().device().height);
    const float aspect = divide(*this, SCREEN_HEIGHT, SCREEN_WIDTH);
    ANIMATION_TO_SET_SCREEN = aspect <= 1.35f   ? "INGAME 4X3"
                              : aspect <= 1.55f ? "INGAME 16X10"
                                                : "INGAME 16X9";
    layout_.begin(own(), ANIMATION_TO_SET_SCREEN, {.speed = 20});
}

// Whoever turns the phone in flight still has to reach the pause button.
void INGAME_GUI_PREPARE::followScreen() {
    const Device& screen = world().device();
    const bool same = SCREEN_WIDTH == static_cast<float>(screen.width) &&
                      SCREEN_HEIGHT == static_cast<float>(screen.height);
    if (!same) chooseLayout();
}

void INGAME_GUI_PREPARE::showScore() {
    Preferences& preferences = world().preferences();
    if (preferences.has("SCORES"))
        write(profile_, &PlayerDATA::SCORES, preferences.integer("SCORES"));
    else
        preferences.set("SCORES", read(profile_, &PlayerDATA::SCORES));
    const int total = read(profile_, &PlayerDATA::SCORES);
    write(scoreLabel_, &Label::text, toText(total));
    write(scoreLabel_, &Growth::from, total);  // seen is what this flight adds
}

// What the flight doesn't need yet is put away.
void INGAME_GUI_PREPARE::settle() {
    settled_.begin(2);
    shadeFade_.begin(1, 0, 8, {.smooth = true});
    panelClip_.begin(B_SHOP, kPanelClip, {.speed = -500});
    fadeFlightData(0);
    fadeMenu(0);
    buttonsShown_ = localPositionOf(menuButtons_);
    buttonsHidden_ = buttonsShown_ + Vec3{0, 700, 0};
    switchOff(PAUSE_MENU, Depth::withDescendants);
    for (const ObjectRef& anchored : UIAnchors) removeComponent(anchored, "widget anchor");
}

void INGAME_GUI_PREPARE::beginFlight() {
    heedsFocus_ = true;
    // The first flight has no boost panel that would make room for them.
    if (!world().preferences().flag("tut_gc")) showFlightData();
}
