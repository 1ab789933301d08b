#include "player/PauseMenu.h"

#include "core/standstill.h"
#include "engine/input.h"
#include "engine/preferences.h"
#include "graph/library.h"

void PauseMenu::tellInterface(const char* signal) { sendSignal(player_, signal, interface_); }

void PauseMenu::open() {
    tellInterface("SET PAUSE");
    opened_.begin(0.1f);
}

void PauseMenu::feelTap() {
    if (!player_.GamePaused) return;
    if (const ObjectRef button = tap_.tapped()) choose(button);
    const bool escapes = player_.world().input().wasReleased(key::escape);
    if (escapes && !stopped_.running()) resume();  // who has given up doesn't fly on
}

void PauseMenu::choose(ObjectRef button) {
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

void PauseMenu::chooseControls(int controls) {
    player_.world().preferences().set("CONTROLS", controls);
    tellInterface("CONTROLS");
}

void PauseMenu::chooseRecording(bool on) {
    player_.world().preferences().set("RECORD", on);
    tellInterface("SET RECORD");
}

void PauseMenu::resume() {
    tellInterface("UNPAUSE");
    resumed_.begin(0.2f);
}

// Unless the phone has rung meanwhile, and the menu is back.
void PauseMenu::goOn() { player_.GamePaused = isPaused(player_.world().clock); }

void PauseMenu::stop() {
    tellInterface("UNPAUSE");
    stopped_.begin(0.5f);
}
