#pragma once
// Warns of a unit that is about to rush in: blinks in the player's view, then sets it going.
#include "graph/holder.h"
#include "graph/steps.h"

class WarningSign final : public LogicGraph {
public:
    WarningSign();

    float AnimSpeed = 4;  // how fast it blinks

    static void expose(Exposed<WarningSign>& values) { values.all<&WarningSign::AnimSpeed>(); }

private:
    void blink();
    void setUnitGoing();

    ObjectRef unit_;
    NamedObject frame_{*this, "_PlayerControls"};
    ClipPlay blinking_{*this, [this] { setUnitGoing(); }};
};
