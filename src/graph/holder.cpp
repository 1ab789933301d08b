#include "graph/holder.h"

#include <cstring>

#include "engine/world.h"

void HolderBase::introduce(LogicGraph& graph, bool knowsOwnerAtWake, bool countsSteps) {
    graph.holder_ = this;
    graph.knowsOwnerAtWake_ = knowsOwnerAtWake;
    graph.countsSteps_ = countsSteps;
}

void HolderBase::wake() {
    graph()->world_ = &world();
    graph()->SetParent(object());
    constexpr const char* kRuntimeTag = "1.CMR";
    if (std::strcmp(graph()->versionTag(), kRuntimeTag) == 0) return;
    world().log.runtime(Log::error, std::string(type().text) +
                                        " does not fit the installed graph runtime " + kRuntimeTag +
                                        ".");
    drop();
}

void HolderBase::enable() {
    if (LogicGraph* held = graph()) held->enable();
}
void HolderBase::start() {
    if (LogicGraph* held = graph()) held->startCall();
}
void HolderBase::update() {
    if (LogicGraph* held = graph()) held->update();
}
void HolderBase::disable() {
    if (LogicGraph* held = graph()) held->disable();
}
void HolderBase::destroyed() {
    if (LogicGraph* held = graph()) held->destroyed();
}
