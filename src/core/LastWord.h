#pragma once
// How the end of a stage is told: "FS" to the results, "MISSION FAILED" to the helicopter. A window
// over the game switches off what lies behind it, and what is off hears nothing: until the window
// has closed the word waits.
#include "graph/steps.h"

class LastWord {
public:
    LastWord(LogicGraph& graph, const char* signal, const char* listener)  // listener: its holder
        : graph_(graph), signal_(signal), listener_(listener), again_(graph, [this] { tell(); }) {}

    void tell(ObjectRef to) {
        to_ = to;
        tell();
    }

private:
    void tell();

    LogicGraph& graph_;
    const char *const signal_, *const listener_;
    ObjectRef to_;
    NextUpdate again_;
};
