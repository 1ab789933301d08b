#include "graph/graph.h"

#include <utility>

#include "engine/world.h"
#include "graph/holder.h"
#include "graph/steps.h"

// One event that the graph listens to, wherever it hangs.
class LogicGraph::Hook final : public EventListener {
public:
    enum Where : uint8_t { own, master, variable, object };

    Hook(LogicGraph& graph, EventFamily family, Where where, std::function<void(const Event&)> hear)
        : graph_(graph), family_(family), where(where), hear_(std::move(hear)) {}
    ~Hook() { detach(); }

    void attach(ObjectRef object) {
        EventSource* source = object ? &object->eventsMade(family_) : nullptr;
        if (source == source_) return;
        detach();
        source_ = source;
        if (source) source->join(*this);
    }
    void detach() {
        if (source_) source_->leave(*this);
        source_ = nullptr;
    }
    bool attached() const { return source_; }

    void hear(const Event& event) override {
        if (!graph_.started_ && isOfFrame()) return;  // the start call comes first
        if (graph_.steps_ < kMostSteps) graph_.steps_ = 0;
        if (graph_.steps_ == 0 || graph_.guard("Event")) hear_(event);
    }
    void sourceGone() override {
        source_ = nullptr;
        if (where == master) graph_.lostMaster();
    }

    static constexpr int kMostSteps = 1000;

private:
    bool isOfFrame() const {
        return family_ == EventFamily::physicsStep || family_ == EventFamily::perFrame ||
               family_ == EventFamily::keys || family_ == EventFamily::lateFrame;
    }

    LogicGraph& graph_;
    EventSource* source_ = nullptr;
    EventFamily family_;

public:
    Where where;
    WatchedObject* watched = nullptr;
    ObjectRef found;

private:
    std::function<void(const Event&)> hear_;
};

LogicGraph::LogicGraph() = default;
LogicGraph::~LogicGraph() = default;

ObjectRef LogicGraph::master() const { return world().master(); }
Input& LogicGraph::input() const { return world().input(); }

// --- life, as the holder tells it

void LogicGraph::enable() {
    attachMaster();
    for (const auto& hook : hooks_) {
        if (hook->where == Hook::variable) hook->attach(*hook->watched);
        if (hook->where == Hook::object) hook->attach(hook->found);
        if (hook->where == Hook::own && (started_ || knowsOwnerAtWake_)) hook->attach(own_);
    }
    m_RegisteredForEvents = true;
    if (enabled_) enabled_();
}

void LogicGraph::startCall() {
    attachMaster();
    for (const Name& name : names_)
        if (!*name.variable) *name.variable = world().find(name.name);
    for (const auto& hook : hooks_)
        if (hook->where == Hook::variable) hook->attach(*hook->watched);
    for (const auto& hook : hooks_)
        if (hook->where == Hook::own) hook->attach(own_);
    started_ = true;
    onStartCall();
}

void LogicGraph::disable() {
    if (disabled_) disabled_();
    if (holder_->enabled()) return;  // switched on again by what has just followed
    for (const auto& hook : hooks_) hook->detach();
    m_RegisteredForEvents = false;
}

void LogicGraph::destroyed() {
    if (destroyed_) destroyed_();
}

void LogicGraph::update() {
    if (steps_ < Hook::kMostSteps) steps_ = 0;
    if (masterMissing_) attachMaster();
    for (Step* step = firstSelf_; step; step = step->next_)
        if (step->running_) step->advance();
    for (Step* step = firstDriven_; step; step = step->next_)
        if (step->running_ && guard(step->title_)) step->advance();
    needUpdates();
}

void LogicGraph::attachMaster() {
    const ObjectRef object = master();
    bool missing = false;
    for (const auto& hook : hooks_) {
        if (hook->where != Hook::master) continue;
        if (!hook->attached()) hook->attach(object);
        missing = missing || !hook->attached();
    }
    masterMissing_ = missing;
    if (missing) needUpdates();
}

void LogicGraph::lostMaster() {
    masterMissing_ = true;
    needUpdates();
}

void LogicGraph::needUpdates() {
    if (holder_) holder_->wantUpdates(running_ > 0 || masterMissing_);
}

void LogicGraph::sleep() {
    if (holder_) holder_->setOn(false);
}

bool LogicGraph::guard(const char* title) const {
    if (!countsSteps_ || steps_++ < Hook::kMostSteps) return true;
    world().log.runtime(Log::error, std::string("Possible infinite loop in ") +
                                        holder_->type().text + " at the step \"" + title +
                                        "\": more than 1000 steps for one event. It stays halted.");
    return false;
}

// --- hooks

LogicGraph::Hook& LogicGraph::hook(EventFamily family, On on,
                                   std::function<void(const Event&)> hear) {
    return *hooks_.emplace_back(std::make_unique<Hook>(
        *this, family, on == On::own ? Hook::own : Hook::master, std::move(hear)));
}

LogicGraph::Hook& LogicGraph::hook(EventFamily family, WatchedObject& variable,
                                   std::function<void(const Event&)> hear) {
    auto& hook = *hooks_.emplace_back(
        std::make_unique<Hook>(*this, family, Hook::variable, std::move(hear)));
    hook.watched = &variable;
    return hook;
}

LogicGraph::Hook& LogicGraph::hook(EventFamily family, ObjectRef object,
                                   std::function<void(const Event&)> hear) {
    auto& hook =
        *hooks_.emplace_back(std::make_unique<Hook>(*this, family, Hook::object, std::move(hear)));
    hook.found = object;
    if (m_RegisteredForEvents) hook.attach(object);
    return hook;
}

void LogicGraph::follow(WatchedObject& variable) {
    if (!m_RegisteredForEvents) return;  // the next enable does it
    for (const auto& hook : hooks_)
        if (hook->watched == &variable) hook->attach(variable);
}

NamedObject::NamedObject(LogicGraph& graph, const char* name) {
    graph.names_.push_back({this, name});
}

WatchedObject::WatchedObject(LogicGraph& graph, const char* name) : graph_(graph) {
    if (name) graph.names_.push_back({this, name});
}

WatchedObject& WatchedObject::operator=(ObjectRef object) {
    ObjectRef::operator=(object);
    graph_.follow(*this);
    return *this;
}

// --- steps

Step::Step(LogicGraph& graph, Pass pass, const char* title) : title_(title), graph_(graph) {
    Step*& first = pass == self ? graph.firstSelf_ : graph.firstDriven_;
    Step*& last = pass == self ? graph.lastSelf_ : graph.lastDriven_;
    (last ? last->next_ : first) = this;
    last = this;
}

bool Step::run() {
    if (!mayGoOn()) return false;
    if (!std::exchange(running_, true) && ++graph_.running_ == 1) graph_.needUpdates();
    return true;
}

void Step::rest() {
    if (std::exchange(running_, false)) graph_.running_--;
}

bool Step::mayGoOn() const { return graph_.guard(title_); }

void Step::end(const Action& finished) {
    rest();
    if (finished && mayGoOn()) finished();
}

float Step::dt() const { return graph_.world().clock.delta(); }
