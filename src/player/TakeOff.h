#pragma once
// The helicopter flies in, and the player chooses boosts meanwhile; then play begins. On the first
// run the player chooses how to steer instead.
#include "core/StageOutcome.h"
#include "graph/library.h"
#include "interface/Tap.h"
#include "player/Steering.h"

class TakeOff {
public:
    TakeOff(PlayerControls& player, Steering& steering) : player_(player), steering_(steering) {}

    void begin();
    void awaitBoost() { boosted_ = true; }  // a distance boost: its end begins play
    void feelTap();

private:
    void openShop();
    void closeShop();
    void arrive();
    void explainControls();
    void beginPlay();

    // As long as the clip "TIME TO CHOOSE" in assets/clips/interface.json, which shows them.
    static constexpr float kSecondsToChoose = 7;

    PlayerControls& player_;
    Steering& steering_;
    StageOutcome outcome_{player_};
    NamedObject interface_{player_, "Camera3dGUI"}, profile_{player_, "_PlayerDATA"};
    NamedObject system_{player_, "_SystemObjects"}, goalAhead_{player_, "HelicMovePos_OFFSET"};
    bool shopOpen_ = false, boosted_ = false;
    Tap tap_{player_, interface_, layer::interface, Tap::anyFinger};
    Interpolate<Vec3> flyIn_{player_,
                             {.bound = [this](Vec3 at) { setLocalPosition(goalAhead_, at); },
                              .finished = [this] { arrive(); }}};
    Delay shopOpening_{player_, [this] { openShop(); }};
    Delay shopSlidesIn_{player_, [] {}}, shopClosing_{player_, [this] { closeShop(); }};
    Delay explanation_{player_, [this] { explainControls(); }};
};
