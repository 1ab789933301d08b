// The helicopter explodes; a revive brings it back behind a shield, or the stage ends.
#include <algorithm>

#include "engine/visuals/model.h"
#include "engine/visuals/widgets.h"
#include "player/Weapons.h"

// What falls out of the explosion is the helicopter that was flown.
static void fallBurning(ObjectRef explosion, ObjectRef flown) {
    for (const char* part : {"Hull", "Rotor"}) {
        const ObjectRef wreck = childNamed(explosion, part, Depth::withDescendants);
        write(wreck, &Model::name, read(childNamed(flown, part), &Model::name));
    }
}

void PlayerControls::die() {
    deathShown_ = true;
    write(profile_, &PlayerDATA::PLAYER_DEAD, true);
    fallBurning(spawn(*this, "_explosions", "ExplosionPlayer", geometry_), model_);
    sendSignal(*this, "CDACH", hub_);
    switchOff(geometry_, Depth::withDescendants);
    if (lastLife_)
        loseLastLife();
    else
        offerRevive();
    theme_.begin();
}

void PlayerControls::loseLastLife() {
    outcome_.lose();
    stageEnd_.begin(0.5f);
}

// Hits count before play begins, but its end can't be told then. The signal that begins play
// makes up for it.
void PlayerControls::dieLate() {
    if (!deathShown_) die();
}

void PlayerControls::offerRevive() {
    offer_ = spawn(*this, "BOOSTS", "REVIVE", offerPlace_);
    if (!offer_) return endStage();  // nobody would ever answer
    revives_count++;
    offerOpen_ = true;
}

void PlayerControls::comeBack() {
    switchOn(geometry_, Depth::withDescendants);
    offerOpen_ = PlayerDestroyed = deathShown_ = false;
    write(profile_, &PlayerDATA::PLAYER_DEAD, false);
    PlayerHealth = DEFAULT_HEALTH;
    write(healthBar_, &Sprite::colour, Colour{0.2827586f, 1, 0, 0.7843137f});
    setScale(healthBar_, {10000, 300, 1});
    raiseShield();
    offerOver_.begin(0.5f);

    theme_.undo();

    sendSignal(*this, "EnableGUN");
    sendSignal(*this, "AGCheck");
    // The check that lifts the block may have ended with the helicopter.
    if (weapons_->holdFire()) sendSignal(*this, "CSA");
    countForLife("REVIVES", &PlayerDATA::REVIVES_TOTAL);
    sendSignal(*this, "CREVACH", hub_);
}

void PlayerControls::raiseShield() {
    protection_.begin(BLOCK_DAMAGE, true);
    const ObjectRef shield = spawn(*this, "", "SHIELD", helicopter_);
    setParent(shield, helicopter_);
    shield_.begin(shield, SHIELD_REVIVE_TIME);
}

void PlayerControls::endStage() {
    if (!outcome_.lose()) return;
    sendSignal(*this, "SDP", ruler_);
    showResults();
}

void PlayerControls::showResults() {
    sendSignal(*this, "FS", read(profile_, &PlayerDATA::Z_MissionStatistic));
}

// The train or carrier is lost; the helicopter flies on until the results come.
void PlayerControls::failMission() {
    if (!outcome_.lose()) return;
    BLOCK_DAMAGE = true;
    if (auto* profile = graphOn<PlayerDATA>(profile_))
        profile->DISTANCE_CURENT = std::max(profile->DISTANCE_CURENT, positionOf(geometry_).z);
    failure_.begin(4);
}
