#include "player/PlayerControls.h"

#include "engine/camera.h"
#include "engine/device.h"
#include "engine/input.h"
#include "graph/library.h"
#include "player/parts.h"

static const GraphType<PlayerControls> type{"PlayerControls"};

PlayerControls::PlayerControls() : parts_(std::make_unique<PlayerParts>(*this)) {
    onStart([this] { enterStage(); });
    onLateStart([this] { measureScreen(); });

    // Which signals count depends on how far the helicopter is.
    const auto preparing = [this] { return !StartCheksDone; };
    const auto flying = [this] { return StartCheksDone && !PlayerDestroyed; };
    const auto firing = [=, this] { return flying() && !parts_->weapons.holdFire(); };
    const auto destroyed = [this] { return StartCheksDone && PlayerDestroyed; };
    const auto escorting = [this] { return StartCheksDone && escorting_; };
    const auto answer = [this](const char* signal, const auto& counts, const auto& action) {
        onSignal(signal, [=] {
            if (counts()) action();
        });
    };

    answer("EquipHELIC", preparing, [this] { parts_->assembly.equipHelicopter(); });
    answer("EquipGUN", preparing, [this] { parts_->assembly.equipGuns(); });
    answer("EquipMISS", preparing, [this] { parts_->assembly.equipMissiles(); });
    answer("GET_LOCATORS", preparing, [this] { parts_->assembly.findMuzzles(); });
    answer("GUI_prepare", preparing, [this] { parts_->assembly.hangFlare(); });
    answer("SetingGameData", preparing, [this] { parts_->assembly.prepareFlight(); });
    answer("LoadSOUNDS", preparing, [this] { parts_->assembly.loadSounds(); });
    answer("ReadyToPlay", preparing, [this] { parts_->takeOff.begin(); });
    answer("BOOST_DIST", preparing, [this] { parts_->takeOff.awaitBoost(); });

    onPerFrame([this] { fly(); });
    onLateFrame([this] { parts_->flight.takeAttitude(parts_->steering); });
    onKeys([this] { feelButtons(); });
    onKeys([this] { parts_->takeOff.feelTap(); });
    onKeys([this] { parts_->crash.feelTap(); });
    onKeys([this] { parts_->pause.feelTap(); });

    answer("EnableGUN", firing, [this] { parts_->weapons.aimGun(); });
    answer("AGCheck", firing, [this] { parts_->weapons.aimMissile(); });
    answer("ShootMISS", firing, [this] { parts_->weapons.launch(); });
    answer("CSA", flying, [this] { parts_->weapons.checkHeight(); });
    answer("HEAL", flying, [this] { parts_->damage.showHeal(); });

    answer("DEATH", destroyed, [this] { parts_->crash.explode(); });
    answer("EnableGUN", destroyed, [this] { parts_->crash.explodeLate(); });
    answer("REVIVED", destroyed, [this] { parts_->crash.comeBack(); });
    answer("NOT REVIVED", destroyed, [this] { parts_->defeat.endStage(); });
    answer("MISSION FAILED", escorting, [this] { parts_->defeat.failMission(); });
}
PlayerControls::~PlayerControls() = default;

void PlayerControls::enterStage() {
    const bool train = !findTagged(*this, "TRAIN").empty();
    escorting_ = train || !findTagged(*this, "CARIER").empty();
    cameraClip_.begin(cameraShake_, train ? "CameraTRAIN" : "CameraDEFAULT");
    parts_->assembly.goOn("EquipHELIC");
}

void PlayerControls::measureScreen() {
    sendSignal(*this, "CONTROLS", interface_);
    ScreenRect = {0, 0, static_cast<float>(world().device().width), parts_->view.height()};
    viewportReady_.begin(1);
}

void PlayerControls::noteViewport() { camRect = read(gameCamera_, &Camera::viewport); }

bool PlayerControls::heedsTouch() const {
    return StartCheksDone && !PlayerDestroyed && !GamePaused && !IAP_SHOP;
}

void PlayerControls::fly() {
    parts_->flight.moveCamera(parts_->steering);
    parts_->steering.follow(heedsTouch());
    parts_->flight.fly(parts_->steering);
    parts_->damage.warn();
}

void PlayerControls::feelButtons() {
    if (!heedsTouch()) return;
    const ObjectRef button = parts_->steering.tapped();
    const bool pause = button && contains(nameOf(button), "Pause");
    if (pause || input().wasReleased(key::escape))
        parts_->pause.open();
    else if (button)
        sendSignal(*this, "ACTION");
}
