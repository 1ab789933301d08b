#pragma once
// What LOADING_PANEL and LevelLoader do alike as curtains between two scenes: behind them the sound
// fades out, the scene changes, and the sound comes back.
#include "graph/steps.h"

class SceneCrossing {
public:
    // arrived: a second after the scene was asked for
    SceneCrossing(LogicGraph& curtain, Action arrived);

    void fadeSoundOut();
    void enter(std::string_view scene);
    void fadeSoundIn();

private:
    void setVolume(float volume);

    LogicGraph& curtain_;
    float volume_ = 0;  // as the player likes it
    Delay wait_;
    Interpolate<float> fade_;
};
