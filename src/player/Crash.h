#pragma once
// The helicopter is shot down or given up, and explodes. A revive brings it back behind a shield,
// unless this was its last life.
#include "core/_PlayerDATA.h"
#include "interface/Tap.h"
#include "player/Damage.h"
#include "player/Defeat.h"
#include "player/ThemeFade.h"

class Crash {
public:
    Crash(PlayerControls& player, const Assembly& assembly, const Weapons& weapons, Damage& damage,
          Defeat& defeat)
        : player_(player),
          assembly_(assembly),
          weapons_(weapons),
          damage_(damage),
          defeat_(defeat) {}

    void beShotDown();
    void giveUp();
    void explode();
    void explodeLate();
    void feelTap();
    void comeBack();

private:
    void burst();
    void offerRevive();
    void raiseShield();
    void countForLife(const char* key, int PlayerDATA::*total);

    PlayerControls& player_;
    const Assembly& assembly_;
    const Weapons& weapons_;
    Damage& damage_;
    Defeat& defeat_;
    StageOutcome outcome_{player_};
    NamedObject interface_{player_, "Camera3dGUI"}, profile_{player_, "_PlayerDATA"};
    NamedObject helicopter_{player_, "Helic"}, geometry_{player_, "HelicGeom"};
    NamedObject offerPlace_{player_, "REVIVE_POS"};
    ObjectRef offer_;  // of a revive
    Tap tap_{player_, interface_, layer::interface, Tap::anyFinger};
    bool exploded_ = false;  // until a revive
    ThemeFade theme_{player_};
    Hold<bool> protection_{player_};
    Destroyer shield_{player_, [this] { protection_.end(); }};
};
