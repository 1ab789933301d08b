#include "core/StageOutcome.h"

#include <algorithm>

#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "language/Words.h"

OutcomeRecord::Word OutcomeRecord::word() {
    const auto isDone = [](const std::weak_ptr<const Deed>& watched) {
        const auto deed = watched.lock();
        return deed && (*deed)();
    };
    if (word_ == open && std::ranges::any_of(deeds_, isDone)) word_ = won;
    return word_;
}

OutcomeRecord::Word OutcomeRecord::say(Word word) {
    if (this->word() == open) word_ = word;
    return word_;
}

StageOutcome::StageOutcome(LogicGraph& graph, Deed victory) : profile_(graph, "_PlayerDATA") {
    if (!victory) return;
    victory_ = std::make_shared<const Deed>(std::move(victory));
    graph.onStart([this] {
        if (auto* profile = graphOn<PlayerDATA>(profile_)) profile->outcome.watch(victory_);
    });
}

OutcomeRecord::Word StageOutcome::word() const {
    auto* profile = graphOn<PlayerDATA>(profile_);
    return profile ? profile->outcome.word() : OutcomeRecord::open;
}

bool StageOutcome::say(OutcomeRecord::Word word) {
    auto* profile = graphOn<PlayerDATA>(profile_);
    return !profile || profile->outcome.say(word) == word;
}

void nameLoss(const LogicGraph& graph, const char* reason) {
    const ObjectRef results =
        read(findObject(graph, "_PlayerDATA"), &PlayerDATA::Z_MissionStatistic);
    for (const char* place : {"LOSE", "LOSE MARK"})
        write(childNamed(childNamed(results, place, Depth::withDescendants), "TEXT",
                         Depth::withDescendants),
              &Word::key, reason);
}
