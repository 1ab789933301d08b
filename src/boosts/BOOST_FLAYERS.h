#pragma once
// Flares around the helicopter blow up the rockets that come near.
#include "graph/holder.h"
#include "graph/steps.h"

class BOOST_FLAYERS final : public LogicGraph {
public:
    BOOST_FLAYERS();

    float LIFE_TIME = 15;             // seconds
    std::vector<float> UPGRADE_DATA;  // LIFE_TIME by level
    ObjectList PARTICLES;
    WatchedObject triger{*this, "triger"};  // what rockets run into

    EXPOSE(LIFE_TIME, UPGRADE_DATA, PARTICLES, triger)

private:
    void begin();
    void end();
    void blowUp(ObjectRef rocket);
    bool isShared(ObjectRef holder) const;

    NamedObject bullets_{*this, "BULLETS_CONTAINER"}, frame_{*this, "_PlayerControls"},
        units_{*this, "_ActivatedUnits"};
    Delay life_{*this, [this] { end(); }};
    ForEach<ObjectRef> light_, putOut_;
    Delay closing_;
};
