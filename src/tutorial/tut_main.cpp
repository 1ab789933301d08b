#include "tutorial/tut_main.h"

#include "player/PlayerControls.h"

static const GraphType<tut_main> type{"tut_main"};

namespace {
constexpr const char* kDone = "tutorial";  // how many parts
constexpr float kSecondPart = 6000;        // where it begins
}  // namespace

tut_main::tut_main() {
    onStart([this] { hideTargets(); }, On::master);
    onLateStart([this] { sendSignal(*this, "checktut"); }, On::master);
    onSignal("checktut", [this] { goOn(); });
    onSignal("tp1", [this] { watchFirstPart(); });
    onSignal("tp2", [this] { awaitPlayer(); });
    onSignal("tutComplete", [this] { report(); });
}

void tut_main::hideTargets() {
    part_1_objects = findObjects(*this, "tut_aim1");
    if (part_1_objects.empty()) return;
    part_2_objects = findObjects(*this, "tut_aim2");
    if (part_2_objects.empty()) return;
    switchOff(part_1_objects, Depth::withDescendants);
    switchOff(part_2_objects, Depth::withDescendants);
}

void tut_main::goOn() {
    const int done = world().preferences().integer(kDone);
    if (done < 0) return;
    if (done == 0) {
        switchOn(part_1_objects, Depth::withDescendants);
        return sendSignal(*this, "tp1");
    }
    P1_COMPLETE = true;
    destroy(part_1_objects);
    if (done == 1) {
        switchOn(part_2_objects, Depth::withDescendants);
        return sendSignal(*this, "tp2");
    }
    P2_COMPLETE = true;
    allDone_.begin(part_2_objects);
}

void tut_main::watchFirstPart() {
    if (part_1_objects.empty())
        finish(1);
    else
        first_.begin();
}

void tut_main::awaitPlayer() {
    PLAYER_POS = positionOf(frame_).z;
    // A lesson would stop the helicopter's controls before the offer of a revive is answered.
    const bool shotDown = read(master(), &PlayerControls::PlayerDestroyed);
    if (PLAYER_POS < kSecondPart || shotDown) return playerPause_.begin(1);
    switchOn(TUT_BUY, Depth::withDescendants);
    watchSecondPart();
}

void tut_main::watchSecondPart() {
    if (part_2_objects.empty())
        finish(2);
    else
        second_.begin();
}

void tut_main::finish(int part) {
    world().preferences().set(kDone, part);
    sendSignal(*this, "checktut");
}

// Without a hub there is nobody to praise the player, and nothing left to do.
void tut_main::report() {
    if (!hub_) {
        hub_ = findObject(*this, "_GlobalDATA");
        destroy(own(), 0.2f);
    }
    if (!hub_) return;
    sendSignal(*this, "FIRST_BLOOD", hub_);
    world().log.runtime(Log::debug, "FIRST_BLOOD");
}
