#pragma once
// A button that sells one boost for coins before the flight begins.
#include "core/Purse.h"
#include "core/StageOutcome.h"
#include "graph/library.h"

class INGAME_GUI_PREPARE;

class BOOST_BUTTON_BUY final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true, countsSteps = true;
    BOOST_BUTTON_BUY();

    std::string BOOST_PREFAB;  // the boost's name
    int PRICE = 0;             // coins
    bool IS_DISTBOOST = false;
    bool IS_INSTABOOST = false;
    ObjectRef BOOST_IMAGE;
    ObjectRef PRICE_OBJ;
    ObjectRef BACK;
    ObjectRef LOCK;
    NamedObject IS_OK{*this, "IS_OK"};  // shown once the magnet is owned

    EXPOSE(BOOST_PREFAB, PRICE, IS_DISTBOOST, IS_INSTABOOST, BOOST_IMAGE, PRICE_OBJ, BACK, LOCK,
           IS_OK)

private:
    void begin();
    void enlist();
    void lock();
    void ownMagnet();
    void buy();
    void buyDistance();
    void buyInto(ObjectList INGAME_GUI_PREPARE::*slots);
    void showPress();

    NamedObject interface_{*this, "Camera3dGUI"}, hub_{*this, "_GlobalDATA"};
    Purse purse_{*this};
    StageOutcome outcome_{*this};
    bool canBuy_ = false, distanceBought_ = false;
    // In the order in which they change the button within a frame.
    Interpolate<Vec3> swell_;
    Interpolate<float> fadeOut_;
    Interpolate<Vec3> shrink_;
    Delay magnet_{*this, [this] { sendSignal(*this, "BUY"); }};
};
