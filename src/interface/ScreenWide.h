#pragma once
// On screens at least as wide as high the camera's picture shrinks to a column in the middle.
#include "engine/component.h"
#include "engine/device.h"
#include "engine/variables.h"

class Camera;

class ScreenWide final : public Component {
public:
    Rect stRect;  // the camera's viewport as the scene sets it
    Camera* cam = nullptr;
    Orientation devOrient = Orientation::portrait;
    float XPos = 0, Width = 0;  // left and right edge of the picture, pixels

    void Setup();

protected:
    void start() override;
    void update() override;

private:
    void measure();
};
