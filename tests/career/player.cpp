/*
 * Decides once a frame what the player does: flies while there are controls and no results on
 * show, else makes one tap at a time on windows, menu or results. Coins are compared first and add
 * up in the diary's next entry until a landing turns it into a flight. Outside flight the finger
 * moves last, so that a tap chosen here begins in the same frame.
 */
#include "career/player.h"

#include "core/_PlayerDATA.h"
#include "engine/preferences.h"
#include "graph/library.h"
#include "player/PlayerControls.h"
#include "progress/CHALANGES.h"
#include "progress/CHALANGE_BUTTON.h"

void CareerPlayer::act() {
    frame_++;
    noteCoins();
    const ObjectRef results = world_.find("MissionStatistic");
    const bool landed = isActive(childNamed(results, "CAMERA"));
    const auto* controls = graphOn<PlayerControls>(world_.master());
    if (controls && !landed) return fly(*controls);
    // The results stay for many frames; the scene's number lets the flight be noted in the first
    // of them only.
    if (landed && std::exchange(noted_, world_.sceneCount()) != world_.sceneCount()) noteFlight();
    if (!finger_.busy() && hasRead() && !closeWindow()) {
        if (const auto* menu = graphOn<MainMenu>(world_.master()))
            useMenu(*menu);
        else if (landed)
            leaveResults(results);
    }
    finger_.move();
}

bool CareerPlayer::hasRead() {
    // With one second to read, rest_ becomes 65: the next 64 calls refuse and the one after
    // agrees. Calls come only while the finger is idle, so a tap doesn't use up the pause.
    if (--rest_ > 0) return false;
    rest_ = static_cast<int>(habits_.secondsToRead * 64) + 1;
    return true;
}

void CareerPlayer::noteCoins() {
    const auto* profile = graphOn<PlayerDATA>(world_.find("_PlayerDATA"));
    if (!profile || !profile->balanceLoaded()) return;
    const int before = std::exchange(coins_, profile->PlayerMoney);
    // The first balance seen only sets the mark. After that a fall from 500 to 380 adds 120 to
    // what was spent.
    if (before >= 0)
        (coins_ > before ? diary_.next.earned : diary_.next.spent) += std::abs(coins_ - before);
}

// --- after a flight

void CareerPlayer::noteFlight() {
    pilot_.letGo();
    const auto& profile = *graphOn<PlayerDATA>(world_.find("_PlayerDATA"));
    const Preferences& kept = world_.preferences();
    // Leaves an empty entry behind, so that coins and news from now on count for the following
    // flight.
    Diary::Flight flight = std::exchange(diary_.next, {});
    flight.stage = profile.STAGE_NUMBER;
    flight.won = profile.STAGE_COMPLETE;
    flight.ended = diary_.seconds;
    flight.coins = coins_;
    flight.metres = toInt(profile.DISTANCE_CURENT * profile.DISTANCE_CURENT_MULTIPLYERS.at(
                                                        static_cast<size_t>(flight.stage)));
    flight.units = profile.UNITS_KILLED;
    flight.pay = profile.EARNED_MONEY;
    flight.rank = kept.integer("PLAYER_LEVEL");
    for (const char* part : {"equipedHELIC", "equipedG", "equipedM"}) {
        const std::string name = kept.text(part);
        flight.equipment += name + std::string(kept.integer(name + "_U"), '+') + ' ';
    }
    Diary::Stage& stage = diary_.stages.at(static_cast<size_t>(flight.stage));
    if (stage.flights++ == 0) flight.news += "stage " + toText(flight.stage) + ' ';
    // Compared before the new flight is added, while back() is still the one before.
    if (!diary_.flights.empty() && diary_.flights.back().rank < flight.rank)
        flight.news += "rank " + toText(flight.rank) + ' ';
    diary_.flights.push_back(flight);
    stage.lastFlight = diary_.flights.size();
    stage.won += flight.won;
    stage.lostInARow = flight.won ? 0 : stage.lostInARow + 1;
}

void CareerPlayer::leaveResults(ObjectRef results) {
    int missions = 0;
    for (const ObjectRef& slot : read(childNamed(results, "Chalanges"), &CHALANGES::taskSlots))
        missions += graphOn<CHALANGE_BUTTON>(firstChild(slot)) != nullptr;
    // wantedStage() relies on this count. The flight must be noted already, or back() would have
    // nothing to return.
    diary_.stages.at(static_cast<size_t>(diary_.flights.back().stage)).missions = missions;
    finger_.tap(childNamed(results, "TO_HANGAR", Depth::withDescendants),
                childNamed(results, "CAMERA"));
}
