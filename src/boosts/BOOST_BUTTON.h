#pragma once
// A bought boost in its slot: a tap uses it.
#include "graph/library.h"
#include "interface/Tap.h"

class BOOST_BUTTON final : public LogicGraph {
public:
    BOOST_BUTTON();

    std::string BOOST_PREFAB;  // the boost's name
    ObjectRef inWhait;         // its look until it is used
    ObjectRef inUse;
    float inUseTime = 2;  // seconds
    Vec3 NORMAL_SCALE = {1, 1, 1};
    float X2_DamageMultiplyer = 1;

    EXPOSE(BOOST_PREFAB, inWhait, inUse, inUseTime, NORMAL_SCALE, X2_DamageMultiplyer)

private:
    void appear();
    void workAtOnce();
    void checkTap();
    void use();
    void showUse();
    void fade(float alpha);
    ObjectRef showEffect();

    NamedObject interface_{*this, "Camera3dGUI"}, frame_{*this, "_PlayerControls"},
        helicopter_{*this, "Helic"}, hub_{*this, "_GlobalDATA"};
    Tap tap_{*this, interface_, layer::interface, Tap::anyFinger};
    bool used_ = false;
    float fadeTime_ = 0.3f;  // seconds

    Interpolate<float> fadeOut_{*this,
                                {.bound = [this](float alpha) { fade(alpha); },
                                 .finished = [this] { switchOff(own(), Depth::withDescendants); }}};
    Interpolate<float> fadeIn_{*this, {.bound = [this](float alpha) { fade(alpha); }}};
    Interpolate<Vec3> popIn_;
    Delay inUse_{*this, [this] { fadeOut_.begin(1, 0, fadeTime_); }};
};
