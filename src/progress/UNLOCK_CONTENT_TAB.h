#pragma once
// Shows what a new rank has opened: a frame grows, the lock over the thing falls off, and after a
// while the notice goes by itself.
#include "graph/holder.h"
#include "graph/steps.h"
#include "interface/Freeze.h"

class UNLOCK_CONTENT_TAB final : public LogicGraph {
public:
    UNLOCK_CONTENT_TAB();

    std::string UNLOCK_NAME;  // a picture of the folder "UNLOCK_CONTENT"
    NamedObject Z_CONT{*this, "CONT"}, Z_SLOT{*this, "SLOT"}, Z_lock{*this, "lock"},
        Z_locker_fx{*this, "locker_fx"}, UNLOCK_CAMERA{*this, "UNLOCK_CAMERA"};
    float FADE_TIME = 0.5f;           // seconds, to grow and to shrink
    float TIME_AFTER_FADE_IN = 0.8f;  // until the lock opens
    float HOLD_TIME = 2;              // from then on

    EXPOSE(UNLOCK_NAME, Z_CONT, Z_SLOT, Z_lock, Z_locker_fx, UNLOCK_CAMERA, FADE_TIME,
           TIME_AFTER_FADE_IN, HOLD_TIME)

private:
    void show();
    void openLock();
    void leave();

    Interpolate<Vec3> growing_, shrinking_;
    Interpolate<float> lockFade_;
    Delay closed_, hold_;
    Freeze behind_{*this};
};
