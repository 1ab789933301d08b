#include "player/PlayerControls.h"

static const GraphType<PlayerControls> type{"PlayerControls"};

PlayerControls::PlayerControls() {
    onStart([this] { enterStage(); });
    onLateStart([this] { measureScreen(); });

    // Which signals count depends on how far the helicopter is.
    using Answer = void (PlayerControls::*)();
    const auto whilePreparing = [this](const char* signal, Answer answer) {
        onSignal(signal, [=, this] {
            if (!StartCheksDone) (this->*answer)();
        });
    };
    const auto whileDestroyed = [this](const char* signal, Answer answer) {
        onSignal(signal, [=, this] {
            if (StartCheksDone && PlayerDestroyed) (this->*answer)();
        });
    };
    const auto whileFlying = [this](const char* signal, Answer answer) {
        onSignal(signal, [=, this] {
            if (StartCheksDone && !PlayerDestroyed) (this->*answer)();
        });
    };
    const auto whileFiring = [this](const char* signal, Answer answer) {
        onSignal(signal, [=, this] {
            if (StartCheksDone && !PlayerDestroyed && !holdsFire_) (this->*answer)();
        });
    };

    whilePreparing("EquipHELIC", &PlayerControls::equipHelicopter);
    whilePreparing("EquipGUN", &PlayerControls::equipGuns);
    whilePreparing("EquipMISS", &PlayerControls::equipMissiles);
    whilePreparing("GET_LOCATORS", &PlayerControls::findMuzzles);
    whilePreparing("GUI_prepare", &PlayerControls::hangFlare);
    whilePreparing("SetingGameData", &PlayerControls::prepareFlight);
    whilePreparing("LoadSOUNDS", &PlayerControls::loadSounds);
    whilePreparing("ReadyToPlay", &PlayerControls::flyIn);
    whilePreparing("BOOST_DIST", &PlayerControls::noteDistanceBoost);

    onPerFrame([this] { fly(); });
    onLateFrame([this] { takeAttitude(); });
    onKeys([this] { feelFinger(); });
    onKeys([this] { buyBoost(); });
    onKeys([this] { answerOffer(); });
    onKeys([this] { usePauseMenu(); });

    whileFiring("EnableGUN", &PlayerControls::aimGun);
    whileFiring("AGCheck", &PlayerControls::aimMissile);
    whileFiring("ShootMISS", &PlayerControls::launch);
    whileFlying("CSA", &PlayerControls::checkHeight);
    whileFlying("HEAL", &PlayerControls::showHeal);

    whileDestroyed("DEATH", &PlayerControls::die);
    whileDestroyed("EnableGUN", &PlayerControls::dieLate);
    whileDestroyed("REVIVED", &PlayerControls::comeBack);
    whileDestroyed("NOT REVIVED", &PlayerControls::endStage);
    onSignal("MISSION FAILED", [this] {
        if (StartCheksDone && escorting_) failMission();
    });
}
