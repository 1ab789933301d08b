#include "player/PlayerControls.h"

#include "player/HelicopterFlight.h"
#include "player/PauseMenu.h"
#include "player/Weapons.h"

static const GraphType<PlayerControls> type{"PlayerControls"};

PlayerControls::PlayerControls()
    : view_(std::make_unique<FlightView>(*this)),
      pauseMenu_(std::make_unique<PauseMenu>(*this, [this] { giveUp(); })),
      steering_(std::make_unique<Steering>(*this, *view_)),
      flight_(std::make_unique<HelicopterFlight>(*this, *view_)),
      weapons_(std::make_unique<Weapons>(
          *this, *view_, [this] { nextStep("EquipMISS"); }, [this] { nextStep("GET_LOCATORS"); })) {
    onStart([this] { enterStage(); });
    onLateStart([this] { measureScreen(); });

    // Which signals count depends on how far the helicopter is.
    const auto preparing = [this] { return !StartCheksDone; };
    const auto flying = [this] { return StartCheksDone && !PlayerDestroyed; };
    const auto firing = [=, this] { return flying() && !weapons_->holdFire(); };
    const auto destroyed = [this] { return StartCheksDone && PlayerDestroyed; };
    const auto escorting = [this] { return StartCheksDone && escorting_; };
    const auto answer = [this](const char* signal, const auto& counts, auto action) {
        onSignal(signal, [=, this] {
            if (!counts()) return;
            if constexpr (std::is_invocable_v<decltype(action), Weapons&>)
                (weapons_.get()->*action)();
            else
                (this->*action)();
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
    onKeys([this] { feelButtons(); });
    onKeys([this] { buyBoost(); });
    onKeys([this] { answerOffer(); });
    onKeys([this] { pauseMenu_->feelTap(); });

    answer("EnableGUN", firing, &Weapons::aimGun);
    answer("AGCheck", firing, &Weapons::aimMissile);
    answer("ShootMISS", firing, &Weapons::launch);
    answer("CSA", flying, &Weapons::checkHeight);
    answer("HEAL", flying, &PlayerControls::showHeal);

    answer("DEATH", destroyed, &PlayerControls::die);
    answer("EnableGUN", destroyed, &PlayerControls::dieLate);
    answer("REVIVED", destroyed, &PlayerControls::comeBack);
    answer("NOT REVIVED", destroyed, &PlayerControls::endStage);
    answer("MISSION FAILED", escorting, &PlayerControls::failMission);
}

PlayerControls::~PlayerControls() = default;
