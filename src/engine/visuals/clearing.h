#pragma once
// Stands on what must stay in sight: health bars and other marks fade where they would cover it.
#include "engine/component.h"
#include "engine/variables.h"

class Clearing final : public Component {
public:
    float radius = 50;  // nothing is left of a mark in there, and all of it from twice that far on

    EXPOSE(radius)

private:
    void enable() override;
    void disable() override;
    void destroyed() override { disable(); }
};

struct SceneClearing {  // world.shared<SceneClearing>()
    Clearing* now = nullptr;
};
