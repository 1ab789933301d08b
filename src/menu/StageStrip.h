#pragma once
// The strip of stages below the map. It goes along with the finger and runs out onto the nearest
// stage, which is then the chosen one; a tap on an open card, or on a marker of the map,
// brings that stage to the middle, and on the chosen one it leads to the hangar.
#include "graph/library.h"
#include "graph/nested_graphs.h"
#include "interface/Tap.h"
#include "menu/MissionsWindow.h"
#include "menu/StageChoice.h"

class StageStrip {
public:
    StageStrip(MainMenu& menu, StageChoice& choice, MissionsWindow& missions);

    void grab();             // a finger comes down on the map or the strip
    bool showChosen();       // brings the chosen stage to the middle; false: it has no card
    bool choosing() const {  // which stage is the chosen one may still change
        return settles_.running() || slidesToCard_.running() || choice_.spreading();
    }

private:
    void feel();
    void drag();
    void letGo();
    void lookAtMiddle();
    void lock();
    void unlock();
    void tap();
    void tapCard(ObjectRef card);
    void tapMarker(ObjectRef look);
    void place(float x);
    Vec3 middleOn(ObjectRef card) const;  // where the strip is when that card is in the middle
    float left() const;                   // ends of its way: the last and the first card
    float right() const;

    static constexpr float kStep = 5;          // from card to card
    static constexpr float kBeyond = 2;        // the outer cards can be dragged
    static constexpr int kLooks = 3;           // for a card in the middle
    static constexpr float kLookPause = 0.1f;  // seconds
    static constexpr float kRunOut = 0.12f;    // seconds that it would go on

    MainMenu& menu_;
    StageChoice& choice_;
    MissionsWindow& missions_;
    NamedObject strip_{menu_, "Stages"}, stripCamera_{menu_, "LevelSelectMenu"},
        mapCamera_{menu_, "MapCamera"}, middle_{menu_, "SELCTED_STAGE_CHECK"};
    Tap cards_{menu_, stripCamera_, layer::normal}, markers_{menu_, mapCamera_, layer::interface};
    DragScrollXNode scroll_;
    RoundToMultipleNode snap_;
    DragScrollXNode::Drag drag_;
    bool dragged_ = false;
    float speed_ = 0;   // of the finger, in units a second
    ObjectRef tapped_;  // the card that is on its way to the middle
    Switch looks_{kLooks};

    Ease<float> runsOut_{menu_, {.bound = [this](float x) { place(x); }}};
    Delay settles_{menu_, [this] { lookAtMiddle(); }};
    Interpolate<Vec3> slides_, slidesToCard_;
};
