// Taps on what the stage shows: boosts for sale, the offer of a revive, the pause menu.
#include "core/SpeedChange.h"
#include "engine/input.h"
#include "player/PlayerControls.h"
#include "services/FlurryMain.h"
#include "services/Flurry_dataCollection.h"
#include "stage_interface/BOOST_BUTTON_BUY.h"

void PlayerControls::buyBoost() {
    if (GamePaused || IAP_SHOP || !shopOpen_) return;
    const ObjectRef button = tap_.tapped();
    if (!button) return;
    sendSignal(*this, "BUY", button);
    shared<FlurryMain>().GamePlayBoostChoose(read(hub_, &Flurry_dataCollection::s_n), modelName_,
                                             read(button, &BOOST_BUTTON_BUY::BOOST_PREFAB));
}

void PlayerControls::answerOffer() {
    if (IAP_SHOP || !offerOpen_) return;
    if (offer_ && tap_.tapped() == offer_) sendSignal(*this, "BUY", offer_);
}

void PlayerControls::usePauseMenu() {
    if (!GamePaused) return;
    choose(menuTap_.tapped());
    if (input().wasReleased(key::escape)) resume();
}

void PlayerControls::choose(ObjectRef button) {
    if (!button) return;
    if (contains(nameOf(button), "PLAY"))
        resume();
    else if (contains(nameOf(button), "STOP"))
        stop();
    else if (button == directControls_)
        chooseControls(0);
    else if (button == relativeControls_)
        chooseControls(1);
    else if (button == recordingOn_)
        chooseRecording(true);
    else if (button == recordingOff_)
        chooseRecording(false);
}

void PlayerControls::chooseControls(int controls) {
    world().preferences().set("CONTROLS", controls);
    sendSignal(*this, "CONTROLS", interface_);
}

void PlayerControls::chooseRecording(bool on) {
    world().preferences().set("RECORD", on);
    sendSignal(*this, "SET RECORD", interface_);
}

void PlayerControls::resume() {
    sendSignal(*this, "UNPAUSE", interface_);
    resumed_.begin(0.2f);
}

void PlayerControls::stop() {
    offerOpen_ = false;  // a revive would be paid for nothing
    sendSignal(*this, "UNPAUSE", interface_);
    stopped_.begin(0.5f);
}

void PlayerControls::giveUp() {
    // A new pause may have begun meanwhile; nobody could end it any more.
    if (world().clock.scale() == kPauseSpeed) sendSignal(*this, "UNPAUSE", interface_);
    GamePaused = shopOpen_ = false;
    if (!outcome_.lose()) return;  // won meanwhile: the results are on their way
    StartCheksDone = true;         // the end isn't put off until play begins
    PlayerDestroyed = lastLife_ = true;
    sendSignal(*this, "DEATH");
}
