#pragma once
// The theme of the stage fades with the helicopter's explosion and is back with a revive.
#include "graph/library.h"

class ThemeFade {
public:
    explicit ThemeFade(LogicGraph& graph) : graph_(graph) {}

    void begin();
    void undo();

private:
    void find();
    void setVolume(float volume);

    LogicGraph& graph_;
    ObjectRef theme_;
    Interpolate<float> volume_{graph_,
                               {.bound = [this](float volume) { setVolume(volume); },
                                .finished = [this] { switchOff(theme_, Depth::withDescendants); }}};
};
