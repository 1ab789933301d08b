#include "core/combat/bosses.h"

#include "core/_PlayerDATA.h"

SurvivorWalk::SurvivorWalk(LogicGraph& graph, ObjectList& list, Answers answers)
    : list_(list),
      answers_(std::move(answers)),
      walk_(
          graph, [this](ObjectRef entry) { look(entry); }, answers_.done) {}

void SurvivorWalk::look(ObjectRef entry) {
    if (entry) return;
    removeFirst(list_, entry);
    if (list_.empty() && answers_.emptied) answers_.emptied();
}

StageEnd::StageEnd(LogicGraph& graph)
    : graph_(graph),
      profile_(graph, "_PlayerDATA"),
      pickups_(
          graph, [](ObjectRef pickup) { switchComponent(pickup, "COME_TO_ME_Component", true); },
          [this] { finish(true); }) {}

void StageEnd::callPickupsAndWin() { pickups_.begin(findTagged(graph_, "bonus")); }

void StageEnd::finish(bool won) {
    write(profile_, &PlayerDATA::STAGE_COMPLETE, won);
    sendSignal(graph_, "FS", read(profile_, &PlayerDATA::Z_MissionStatistic));
}

CoinShower::CoinShower(LogicGraph& graph, const ObjectRef& source, Action over)
    : graph_(graph),
      source_(source),
      over_(std::move(over)),
      profile_(graph, "_PlayerDATA"),
      next_(graph, [this] { sendSignal(graph_, "SPAWN REWARD"); }) {}

void CoinShower::begin(int pickups, int money) {
    limit_ = pickups;
    sendSignal(graph_, "SPAWN REWARD");
    spawn(graph_, "", "REWARDfx", source_);
    const int earned = read(profile_, &PlayerDATA::EXTRA_EARNED_MONEY);
    write(profile_, &PlayerDATA::EXTRA_EARNED_MONEY, wrapAdd(earned, money));
}

void CoinShower::step() {
    if (++steps_ > limit_) return over_();
    spawn(graph_, "", graph_.world().random.between(0, 1) ? "FAKE Points 5" : "FAKE Points",
          source_);
    next_.begin(0.01f);
}
