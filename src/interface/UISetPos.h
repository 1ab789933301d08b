#pragma once
// Holds an interface part in its place on very tall screens.
#include "engine/component.h"
#include "engine/variables.h"

class UISetPos final : public Component {
public:
    Vec3 Pos;  // local; zero: where it stands at the start

    static void expose(Exposed<UISetPos>& values) { values.all<&UISetPos::Pos>(); }

protected:
    void start() override;
    void lateUpdate() override { object().setLocalPosition(Pos); }
};
