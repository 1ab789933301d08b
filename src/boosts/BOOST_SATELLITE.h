#pragma once
// A beam from the sky burns what lies ahead of the helicopter, while time runs slower.
#include "graph/holder.h"

class BOOST_SATELLITE final : public LogicGraph {
public:
    float DELTA = 3;  // how closely it follows
    Vec3 OFFSET;      // from the helicopter
    ObjectList FX;
    ObjectRef ART;                                // the beam
    float RATE = 0.1;                             // seconds from one hit to the next
    std::vector<float> UPGRADE_DATA = {0, 0, 0};  // LIFE_TIME by level
    float LIFE_TIME = 15;                         // seconds
    float timeScale = 0.5;

    static void expose(Exposed<BOOST_SATELLITE>& values) {
        values("DELTA", &BOOST_SATELLITE::DELTA);
        values("OFFSET", &BOOST_SATELLITE::OFFSET);
        values("FX", &BOOST_SATELLITE::FX);
        values("ART", &BOOST_SATELLITE::ART);
        values("RATE", &BOOST_SATELLITE::RATE);
        values("UPGRADE_DATA", &BOOST_SATELLITE::UPGRADE_DATA);
        values("LIFE_TIME", &BOOST_SATELLITE::LIFE_TIME);
        values("timeScale", &BOOST_SATELLITE::timeScale);
    }
};
