#pragma once
// The lesson about boosts: everything all but stands still until the player has bought one, free of
// charge, and fired it.
#include <string>

#include "core/SlowMotion.h"
#include "graph/library.h"
#include "interface/Freeze.h"
#include "interface/Tap.h"

class TUT_BOOST_BUTTON_BUY final : public LogicGraph {
public:
    TUT_BOOST_BUTTON_BUY();

    std::string BOOST_PREFAB;                   // the boost's button
    ObjectRef BOOST_IMAGE;                      // where it sparkles when it is bought
    NamedObject TUT_BSLOT{*this, "TUT_BSLOT"};  // where the boost's button goes
    NamedObject BUY_button{*this, "BUY_ARTSTRIKE_TUT"};
    ObjectRef HAND_ANIM;  // points at what to tap
    NamedObject BACK_FRAME{*this, "BACK_FRAME"};
    NamedObject USE_BOOST{*this, "USE BOOST"};  // says that it can be fired
    NamedObject tutCam{*this, "cam"};
    float INTERP_TIME = 0.2f;  // seconds of a fade
    float SLOW_TIME = 0.01f;   // time scale while the player chooses

    EXPOSE(BOOST_PREFAB, BOOST_IMAGE, TUT_BSLOT, BUY_button, HAND_ANIM, BACK_FRAME, USE_BOOST,
           tutCam, INTERP_TIME, SLOW_TIME)

private:
    void open();
    void holdStage();
    void awaitPurchase();
    void feelTap();
    void buy();
    void takeBoost();
    void sparkle();
    void pointAtPurchase();
    void pointAtBoost();
    void use();
    void letStageGoOn();

    NamedObject follower_{*this, "DEFAULT FOLOWER"};
    ObjectRef boost_;
    Freeze behind_{*this};
    SlowMotion slow_{*this};  // until the lesson has left; its boost brings its own
    Hold<bool> protection_{*this};
    bool listens_ = false;  // not before everything stands still
    Tap tap_{*this, tutCam, layer::lesson, Tap::anyFinger};

    // Fading in, one after the other.
    Interpolate<float> backdropIn_, slowing_, buttonIn_, handIn_;
    NextUpdate pauseOver_{*this, [this] { holdStage(); }};
    Delay handSearch_{*this, [this] { sendSignal(*this, "PLAY ST1"); }};
    ClipPlay handClip_{*this};

    // The press on the button.
    Interpolate<float> growing_, shrinking_, buttonOut_;

    // The way back.
    Interpolate<float> allOut_;
    Delay restart_{*this, [this] { letStageGoOn(); }};
    Delay calm_;
    Interpolate<float> backdropOut_;
};
