#pragma once
// The stage behind the results: it can do no more harm once it has ended, and is gone as soon as
// they cover it.
#include "results/FINAL_STATISTIC.h"

class StageBehind {
public:
    explicit StageBehind(FINAL_STATISTIC& results) : results_(results) {}

    void disarm();
    void hide();

private:
    FINAL_STATISTIC& results_;
    NamedObject interface_{results_, "Camera3dGUI"}, frame_{results_, "_PlayerControls"},
        camera_{results_, "CameraContainer"}, units_{results_, "_ActivatedUnits"},
        environment_{results_, "Environment"}, system_{results_, "_SystemObjects"},
        carrier_{results_, "CARIER GROUP"}, geometry_{results_, "HelicGeom"},
        train_{results_, "TRAIN"};
};
