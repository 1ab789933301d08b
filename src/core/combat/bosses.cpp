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
