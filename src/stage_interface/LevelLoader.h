#pragma once
// The way out of a stage: a hangar door closes, another scene is loaded, the door opens again.
#include <string>

#include "graph/holder.h"
#include "stage_interface/SceneCrossing.h"

class LevelLoader final : public LogicGraph {
public:
    LevelLoader();

    std::string LevelName;  // scene to load
    int LevelIndex = 0;     // not used

    EXPOSE(LevelName, LevelIndex)

private:
    void close();
    void open();
    void cover(float alpha);

    ObjectRef panel_, doors_;
    ClipPlay closing_{*this, [this] { crossing_.enter(LevelName); }};
    ClipPlay opening_{*this};
    Interpolate<float> covering_{*this, {.bound = [this](float alpha) { cover(alpha); }}};
    Interpolate<float> uncovering_;
    SceneCrossing crossing_{*this, [this] { open(); }};
};
