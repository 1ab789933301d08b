#pragma once
// A bought boost in its slot: a tap uses it.
#include "graph/holder.h"

class BOOST_BUTTON final : public LogicGraph {
public:
    std::string BOOST_PREFAB;  // the boost's name
    ObjectRef inWhait;         // its look until it is used
    ObjectRef inUse;
    float inUseTime = 2;  // seconds
    Vec3 NORMAL_SCALE = {1, 1, 1};
    float X2_DamageMultiplyer = 1;

    static void expose(Exposed<BOOST_BUTTON>& values) {
        values("BOOST_PREFAB", &BOOST_BUTTON::BOOST_PREFAB);
        values("inWhait", &BOOST_BUTTON::inWhait);
        values("inUse", &BOOST_BUTTON::inUse);
        values("inUseTime", &BOOST_BUTTON::inUseTime);
        values("NORMAL_SCALE", &BOOST_BUTTON::NORMAL_SCALE);
        values("X2_DamageMultiplyer", &BOOST_BUTTON::X2_DamageMultiplyer);
    }
};
