#pragma once
// A beam from the sky burns what lies ahead of the helicopter, while time runs slower.
#include "core/SlowMotion.h"
#include "graph/holder.h"
#include "graph/steps.h"

class BOOST_SATELLITE final : public LogicGraph {
public:
    BOOST_SATELLITE();

    float DELTA = 3;  // how closely it follows
    Vec3 OFFSET;      // from the helicopter
    ObjectList FX;
    ObjectRef ART;                                // the beam
    float RATE = 0.1;                             // seconds from one hit to the next
    std::vector<float> UPGRADE_DATA = {0, 0, 0};  // LIFE_TIME by level
    float LIFE_TIME = 15;                         // seconds
    float timeScale = 0.5;

    EXPOSE(DELTA, OFFSET, FX, ART, RATE, UPGRADE_DATA, LIFE_TIME, timeScale)

private:
    void place();
    void open();
    void follow();
    void moveTo(Vec3 point);
    void burn();
    void pause();
    void goOn();
    void close();
    void vanish();
    void widen(Vec3 scale);

    NamedObject helicopter_{*this, "Helic"};
    Vec3 followed_;  // trails the helicopter
    bool works_ = false;
    Ease<Vec3> follow_{*this, {.changed = [this](Vec3 point) { moveTo(point); }}};
    Interpolate<Vec3> opening_, closing_;
    SlowMotion slow_{*this};
    Interpolate<float> slowDown_{*this, {.bound = [this](float scale) { slow_.set(scale); }}};
    Delay speedUp_{*this, [this] { slow_.set(1); }};
    Interpolate<float> soundFade_;
    Delay life_{*this, [this] { close(); }};
    Delay burning_{*this, [this] { pause(); }};
    Delay pausing_{*this, [this] { goOn(); }};
    ForEach<ObjectRef> effects_;
};
