#pragma once
// Slows the stage down ahead of a boss while the picture closes in or widens.
#include "graph/holder.h"
#include "graph/steps.h"

class SlowDown final : public LogicGraph {
public:
    SlowDown();

    float SetScrollSpeed = 0;             // units per second
    float FeildOfView_ZOOM_45_Def_ = 50;  // degrees

    static void expose(Exposed<SlowDown>& values) {
        values.all<&SlowDown::SetScrollSpeed>();
        values("FeildOfView_ZOOM__45_Def_", &SlowDown::FeildOfView_ZOOM_45_Def_);
    }

private:
    void begin();
    void setView(float degrees);
    void setSpeed(float speed);

    NamedObject camera_{*this, "GameCamera"}, backCamera_{*this, "3dGUICamera_Back"};
    NamedObject frontCamera_{*this, "3dGUICamera_Front"}, follower_{*this, "DEFAULT FOLOWER"};
    Interpolate<float> view_{*this, {.bound = [this](float degrees) { setView(degrees); }}};
    Ease<float> speed_{*this, {.bound = [this](float speed) { setSpeed(speed); }}};
};
