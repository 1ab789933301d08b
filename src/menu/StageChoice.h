#pragma once
// The stage that "PLAY" starts. Choosing another one stores it, and the map, its markers and the
// list of missions follow, one in each frame.

#include "menu/MainMenu.h"

class StageChoice {
public:
    explicit StageChoice(MainMenu& menu);

    void choose(ObjectRef stage);                          // a card, or a marker on the map
    bool spreading() const { return markers_.running(); }  // not everything follows yet

private:
    void store();
    void showNumber();

    MainMenu& menu_;
    NamedObject map_{menu_, "MapCamera"}, missions_{menu_, "Chalanges"};
    ObjectList numbers_;  // wherever it stands beside "PLAY"
    ForEach<ObjectRef> markers_;
};
