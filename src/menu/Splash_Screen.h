#pragma once
// The title of the game. Behind it the menu is loaded; once that and the bar are complete, a dark
// sheet covers all and gives way to the map.
#include "graph/holder.h"
#include "graph/steps.h"

class Splash_Screen final : public LogicGraph {
public:
    Splash_Screen();

    NamedObject animationContainer{*this, "splash"};
    ObjectList hideObjects;    // gone when the sheet rises again
    bool FIRST_START = false;  // the menu stays quiet

    EXPOSE(animationContainer, hideObjects, FIRST_START)

private:
    void load();
    void close();
    void uncover();

    bool barFull_ = false, menuLoaded_ = false;
    ClipPlay appears_{*this, [this] { load(); }};
    ClipPlay bar_{*this, [this] {
                      barFull_ = true;
                      if (menuLoaded_) close();
                  }};
    SceneLoad menu_{*this, [this] {
                        menuLoaded_ = true;
                        if (barFull_) close();
                    }};
    ClipPlay covers_{*this, [this] { uncover(); }}, uncovers_;
};
