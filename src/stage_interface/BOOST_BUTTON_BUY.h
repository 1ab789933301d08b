#pragma once
// A button that sells one boost for coins before the flight begins.
#include "graph/holder.h"

class BOOST_BUTTON_BUY final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true;

    std::string BOOST_PREFAB;  // the boost's name
    int PRICE = 0;             // coins
    bool IS_DISTBOOST = false;
    bool IS_INSTABOOST = false;
    ObjectRef BOOST_IMAGE;
    ObjectRef PRICE_OBJ;
    ObjectRef BACK;
    ObjectRef LOCK;
    NamedObject IS_OK{*this, "IS_OK"};  // shown once the magnet is owned
    NamedObject PLAYERMONEY{*this, "PLAYERMONEY"};

    static void expose(Exposed<BOOST_BUTTON_BUY>& values) {
        values("BOOST_PREFAB", &BOOST_BUTTON_BUY::BOOST_PREFAB);
        values("PRICE", &BOOST_BUTTON_BUY::PRICE);
        values("IS_DISTBOOST", &BOOST_BUTTON_BUY::IS_DISTBOOST);
        values("IS_INSTABOOST", &BOOST_BUTTON_BUY::IS_INSTABOOST);
        values("BOOST_IMAGE", &BOOST_BUTTON_BUY::BOOST_IMAGE);
        values("PRICE_OBJ", &BOOST_BUTTON_BUY::PRICE_OBJ);
        values("BACK", &BOOST_BUTTON_BUY::BACK);
        values("LOCK", &BOOST_BUTTON_BUY::LOCK);
        values("IS_OK", &BOOST_BUTTON_BUY::IS_OK);
        values("PLAYERMONEY", &BOOST_BUTTON_BUY::PLAYERMONEY);
    }
};
