#include "interface/ScreenWide.h"

#include "engine/camera.h"
#include "engine/world.h"

static const PlainComponent<ScreenWide> type{"ScreenWide"};

void ScreenWide::start() {
    devOrient = world().device().orientation;
    cam = object().component<Camera>();
    if (!cam) return;
    stRect = cam->viewport;
    Setup();
    wantUpdates(true);
}

void ScreenWide::Setup() {
    if (!cam) return;
    cam->viewport = stRect;
    const auto w = static_cast<float>(world().device().width);
    const auto h = static_cast<float>(world().device().height);
    if (w >= h) {
        const float column = h * 0.25f * 3;
        cam->viewport.x = (w - column) * 0.5f / w;
        cam->viewport.width = column / w;
    }
    measure();
}

// In each frame: behind a pause there are next to no physics steps.
void ScreenWide::update() {
    if (devOrient != world().device().orientation) {
        devOrient = world().device().orientation;
        Setup();
    }
    measure();  // the player may have resized the window
}

void ScreenWide::measure() {
    const auto w = static_cast<float>(world().device().width);
    XPos = cam->viewport.x * w;
    Width = (cam->viewport.x + cam->viewport.width) * w;
}
