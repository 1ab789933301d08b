#include "player/PlayerControls.h"

static const GraphType<PlayerControls> type{"PlayerControls"};

PlayerControls::PlayerControls() {
    onStart([this] { enterStage(); });
    onLateStart([this] { measureScreen(); });

    // Which signals count depends on how far the helicopter is.
    const auto preparing = [this] { return !StartCheksDone; };
    const auto flying = [this] { return StartCheksDone && !PlayerDestroyed; };
    const auto firing = [=, this] { return flying() && !holdsFire_; };
    const auto destroyed = [this] { return StartCheksDone && PlayerDestroyed; };
    const auto escorting = [this] { return StartCheksDone && escorting_; };
    const auto answer = [this](const char* signal, const auto& counts,
                               void (PlayerControls::*action)()) {
        onSignal(signal, [=, this] {
            if (counts()) (this->*action)();
        });
    };

    answer("EquipHELIC", preparing, &PlayerControls::equipHelicopter);
    answer("EquipGUN", preparing, &PlayerControls::equipGuns);
    answer("EquipMISS", preparing, &PlayerControls::equipMissiles);
    answer("GET_LOCATORS", preparing, &PlayerControls::findMuzzles);
    answer("GUI_prepare", preparing, &PlayerControls::hangFlare);
    answer("SetingGameData", preparing, &PlayerControls::prepareFlight);
    answer("LoadSOUNDS", preparing, &PlayerControls::loadSounds);
    answer("ReadyToPlay", preparing, &PlayerControls::flyIn);
    answer("BOOST_DIST", preparing, &PlayerControls::noteDistanceBoost);

    onPerFrame([this] { fly(); });
    onLateFrame([this] { takeAttitude(); });
    onKeys([this] { feelFinger(); });
    onKeys([this] { buyBoost(); });
    onKeys([this] { answerOffer(); });
    onKeys([this] { usePauseMenu(); });

    answer("EnableGUN", firing, &PlayerControls::aimGun);
    answer("AGCheck", firing, &PlayerControls::aimMissile);
    answer("ShootMISS", firing, &PlayerControls::launch);
    answer("CSA", flying, &PlayerControls::checkHeight);
    answer("HEAL", flying, &PlayerControls::showHeal);

    answer("DEATH", destroyed, &PlayerControls::die);
    answer("EnableGUN", destroyed, &PlayerControls::dieLate);
    answer("REVIVED", destroyed, &PlayerControls::comeBack);
    answer("NOT REVIVED", destroyed, &PlayerControls::endStage);
    answer("MISSION FAILED", escorting, &PlayerControls::failMission);
}
