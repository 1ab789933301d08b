// How a stage begins: the helicopter is put together, flies in, and play starts.
#include "core/GlobalVariables.h"
#include "engine/camera.h"
#include "engine/device.h"
#include "engine/visuals/model.h"
#include "graph/library.h"
#include "player/HelicopterFlight.h"
#include "player/Weapons.h"
#include "player/equipped.h"
#include "progress/StageTable.h"
#include "services/EverplayS.h"

void PlayerControls::enterStage() {
    findHub();
    const bool train = !findTagged(*this, "TRAIN").empty();
    escorting_ = train || !findTagged(*this, "CARIER").empty();
    cameraClip_.begin(cameraShake_, train ? "CameraTRAIN" : "CameraDEFAULT");
    nextStep("EquipHELIC");
}

void PlayerControls::findHub() {
    hub_ = findObject(*this, "_GlobalDATA");
    if (!hub_) hubSearch_.begin(0.1f);
}

void PlayerControls::nextStep(const char* signal) {
    sendSignal(*this, signal);
    world().log.info(signal);
}

void PlayerControls::measureScreen() {
    sendSignal(*this, "CONTROLS", interface_);
    ScreenRect = {0, 0, static_cast<float>(world().device().width), view_->height()};
    viewportReady_.begin(1);
}

void PlayerControls::noteViewport() { camRect = read(gameCamera_, &Camera::viewport); }

void PlayerControls::equipHelicopter() {
    modelName_ = equippedHelicopter(world());
    model_ = spawn(*this, "", modelName_, geometry_);
    setParent(model_, geometry_);
    PlayerHealth = DEFAULT_HEALTH = read(model_, &GlobalVariables::Unit_Health);
    nextStep("EquipGUN");
}

void PlayerControls::equipGuns() {
    if (!weapons_->mountGuns()) stayGrounded();
}

void PlayerControls::equipMissiles() {
    if (!weapons_->mountMissiles()) stayGrounded();
}

void PlayerControls::findMuzzles() {
    if (!weapons_->findMuzzles()) return stayGrounded();
    nextStep("GUI_prepare");
}

void PlayerControls::stayGrounded() {
    world().log.runtime(Log::error, "The helicopter \"" + modelName_ +
                                        "\" can't start: it needs mounts for guns and missiles, "
                                        "muzzles and missile launchers.");
}

void PlayerControls::hangFlare() {
    setParent(flare_, cameraContainer_);
    nextStep("SetingGameData");
}

void PlayerControls::prepareFlight() {
    ShowDamage_On = childrenTagged(geometry_, "mesh", Depth::withDescendants);
    for (const ObjectRef& part : flashingParts()) write(part, &Model::aboveSmoke, true);
    weapons_->load();
    nextStep("LoadSOUNDS");
}

void PlayerControls::loadSounds() {
    flight_->startEngine(model_);
    weapons_->loadSounds();
    nextStep("ReadyToPlay");
}

void PlayerControls::flyIn() {
    shopOpening_.begin(2);
    flyIn_.begin({0, 0, -1000}, {0, 0, Steering::kAhead}, 4, {.smooth = true});
}

void PlayerControls::openShop() {
    shopOpen_ = true;
    if (!world().preferences().flag("tut_gc")) return explanation_.begin(2);
    const int stage = read(profile_, &PlayerDATA::STAGE_NUMBER);
    if (!shared<StageTable>().of(stage).revive) lastLife_ = true;
    sendSignal(*this, "SHOW_BOOST", interface_);
    shopSlidesIn_.begin(0.4f);
    shopClosing_.begin(7);
}

void PlayerControls::closeShop() {
    shopClosing_.stop();
    sendSignal(*this, "HIDE_BOOST", interface_);
    shopOpen_ = false;
    if (!flyIn_.running()) beginPlay();
}

// Whoever has chosen before it is there flies as soon as it is.
void PlayerControls::arrive() {
    const bool chosen = world().preferences().flag("tut_gc") && !shopOpen_;
    if (chosen && !StartCheksDone) beginPlay();
}

// On the first run the player chooses how to steer instead.
void PlayerControls::explainControls() {
    if (world().preferences().flag("RECORD", true)) shared<EverplayS>().starRecord();
    steering_->heed(spawnAt(*this, "HELP", "tutorial_select controls", {0, 99999, 0}));
    shopOpen_ = false;
    beginPlay();
}

void PlayerControls::beginPlay() {
    if (distanceBoost_) return;
    StartCheksDone = true;
    sendSignal(*this, "EnableGUN");
    sendSignal(*this, "AGCheck");
    sendSignal(*this, "CSA");
    switchComponent(system_, "ACCELEROMETR_CONTROLS_Component", true);
}
