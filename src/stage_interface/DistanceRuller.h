#pragma once
// The bar that shows how far the helicopter has come, and where it was last destroyed for
// good; a victory clears that mark.
#include "graph/holder.h"
#include "graph/steps.h"

class DistanceRuller final : public LogicGraph {
public:
    DistanceRuller();

    float update_rate = 1;  // seconds between two steps of the marker
    ObjectRef z_Progress;   // the marker
    ObjectRef z_deathMark;

    EXPOSE(update_rate, z_Progress, z_deathMark)

private:
    void measure();
    void placeDeathMark();
    void update();
    void saveDeath();
    void finish();
    void placeMarker(float x);

    NamedObject finish_{*this, "LevelFINISH"}, frame_{*this, "_PlayerControls"},
        profile_{*this, "_PlayerDATA"};
    float scale_ = 0;  // from the stage to the ruler
    float x_ = 0;      // of the marker, as last updated
    Vec3 markerPlace_;
    bool stopped_ = false;
    std::string deathKey_;  // where the last flight on this stage ended, in the preferences
    Delay pause_;
    Interpolate<float> slide_{*this, {.bound = [this](float x) { placeMarker(x); }}};
};
