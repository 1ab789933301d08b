#pragma once
// Flares around the helicopter blow up the rockets that come near.
#include "graph/holder.h"

class BOOST_FLAYERS final : public LogicGraph {
public:
    float LIFE_TIME = 15;             // seconds
    std::vector<float> UPGRADE_DATA;  // LIFE_TIME by level
    ObjectList PARTICLES;
    WatchedObject triger{*this, "triger"};  // what rockets run into

    static void expose(Exposed<BOOST_FLAYERS>& values) {
        values("LIFE_TIME", &BOOST_FLAYERS::LIFE_TIME);
        values("UPGRADE_DATA", &BOOST_FLAYERS::UPGRADE_DATA);
        values("PARTICLES", &BOOST_FLAYERS::PARTICLES);
        values("triger", &BOOST_FLAYERS::triger);
    }
};
