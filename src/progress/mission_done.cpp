// A finished mission: a point toward the next rank, and its slot goes to the next one.
#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "progress/CHALANGES.h"
#include "progress/CHALANGE_BUTTON.h"
#include "progress/Missions.h"
#include "progress/RankRow.h"

void CHALANGE_BUTTON::commit() {
    auto* manager = graphOn<CHALANGES>(window_);
    auto* missions = graphOn<Missions>(missions_);
    if (committed_ || !manager || !missions || !graphOn<PlayerDATA>(profile_)) return;
    committed_ = true;
    setParent(own(), window_);
    noteInProfile();
    manager->replaceActive(MISSION_NAME, missions->following(MISSION_NAME));
    storing_.begin(manager->STAGEMIS_ACTIVE);
}

void CHALANGE_BUTTON::noteInProfile() {
    if (!graphOn<Missions>(missions_) || std::exchange(noted_, true)) return;
    Preferences& preferences = world().preferences();
    if (!inOneGo()) preferences.remove(progressKey_);
    const int points = saturatedSum(preferences.integer(RankRow::POINTS), 1);
    write(profile_, &PlayerDATA::RANK_XP_CURENT, points);
    preferences.set(RankRow::POINTS, points);
    const std::string done = read(missions_, &Missions::S_M_DONE);
    const std::string before = preferences.has(done) ? preferences.text(done) + "_" : "";
    preferences.set(done, before + MISSION_NAME);
}

void CHALANGE_BUTTON::makeRoom() {
    if (auto* manager = graphOn<CHALANGES>(window_)) manager->storeActive();
    showDone();
    done_.begin(own(), completeSound);
    collapse_.begin({1, 1, 1}, {1, 0, 1}, 0.05f, {.smooth = true});
    if (COMPLETED) sendSignal(*this, "UPDATE", window_);
}
