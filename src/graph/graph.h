#pragma once
// The base of every logic graph: a class whose constructor says what it reacts to.
//
//     EMI_BULLET() {
//         onStart([this] { arm(); });
//         onSignal("DESTROY", [this] { end(); });
//     }
//
// Events on the master: frames, physics steps, keys, tilt, focus. Events on the own object: start,
// signals, contacts, triggers, rendering ... Any of them can hang on another object by passing it.
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/event.h"
#include "engine/object.h"

class LogicGraph;
class Step;
class World;

using Action = std::function<void()>;
using ObjectAction = std::function<void(ObjectRef other)>;

struct ContactActions {
    ObjectAction begins = {}, lasts = {}, ends = {};
};
struct TriggerActions {
    ObjectAction enter = {}, stay = {}, exit = {};
};

// A variable of kind "scene object" that takes the active object of a name when the graph starts,
// once, and only while it is empty.
class NamedObject : public ObjectRef {
public:
    NamedObject(LogicGraph& graph, const char* name);
    NamedObject& operator=(ObjectRef object) {
        ObjectRef::operator=(object);
        return *this;
    }
};

// A variable whose object's events the graph hears. They move along when the graph stores another
// object; a write from outside only stores, and they follow when the graph is enabled next.
class WatchedObject : public ObjectRef {
public:
    explicit WatchedObject(LogicGraph& graph, const char* name = nullptr);
    WatchedObject& operator=(ObjectRef object);

private:
    LogicGraph& graph_;
};

enum class On : uint8_t { own, master };

class LogicGraph {
public:
    LogicGraph(const LogicGraph&) = delete;
    LogicGraph& operator=(const LogicGraph&) = delete;
    virtual ~LogicGraph();

    virtual void SetParent(ObjectRef own) { own_ = own; }
    virtual bool EditorDragDrop() { return false; }
    virtual const char* versionTag() const { return "1.CMR"; }
    bool m_RegisteredForEvents = false;

    ObjectRef own() const { return own_; }
    World& world() const { return *world_; }
    ObjectRef master() const;

    // --- what the graph reacts to; in its constructor, or in that of a part it holds. Handlers of
    // one event run in this order.
    void onStart(Action action, On on = On::own);
    void onLateStart(Action action, On on = On::own);
    void onPerFrame(Action action, On on = On::master);
    void onLateFrame(Action action, On on = On::master);
    void onPhysicsStep(Action action, On on = On::master);
    void onSignal(std::string_view signal, Action action);
    void onAnySignal(std::function<void(const std::string& signal)> action);
    void onCustomEvent(std::function<void(const Event& event)> action, On on = On::own);
    void onKeys(Action action, On on = On::master);  // then ask input()
    void onTilt(std::function<void(Vec3 reading)> action);
    void onFocus(std::function<void(bool gained)> action);
    void onContact(ContactActions actions);
    void onContact(WatchedObject& variable, ContactActions actions);
    void onTrigger(TriggerActions actions);
    void onTrigger(WatchedObject& variable, TriggerActions actions);
    void onClick(WatchedObject& button, Action action);
    // "onClick", "onPress" and "onSelect" (flag), "onDrag" (vector), "onDrop" (other: what came)
    void onWidget(WatchedObject& widget, std::function<void(const Event& message)> action);
    void onVisible(Action action);
    void onVisible(WatchedObject& variable, Action action);
    void onRendered(Action action);  // after each camera that has drawn
    void onObjectState(Action enabled, Action disabled, Action destroyed);
    void onObjectState(WatchedObject& variable, Action enabled, Action disabled, Action destroyed);
    void onGraphState(Action enabled, Action disabled, Action destroyed);

    // Counts a step of a graph that is limited to 1000 of them for one event; false: do nothing.
    // Timed steps, signals and spawns ask by themselves; a loop of other steps has to.
    bool guard(const char* title) const;

    // Switches the graph's holder off, until a zone or another graph switches it on.
    void sleep();

    // --- the same for an object found on the way: heard from now on, for as long as the graph
    // lives
    void onTrigger(ObjectRef object, TriggerActions actions);

protected:
    LogicGraph();

    // What a graph takes when its holder starts (full health, say), after its variables are filled.
    virtual void onStartCall() {}

    class Input& input() const;
    template <class Shared>
    Shared& shared() const;  // library.h

private:
    friend class HolderBase;
    friend class NamedObject;
    friend class WatchedObject;
    friend class Step;
    class Hook;
    struct Name {
        ObjectRef* variable;
        const char* name;
    };

    Hook& hook(EventFamily family, On on, std::function<void(const Event&)> hear);
    Hook& hook(EventFamily family, WatchedObject& variable, std::function<void(const Event&)> hear);
    Hook& hook(EventFamily family, ObjectRef object, std::function<void(const Event&)> hear);

    // Called by the holder.
    void enable();
    void startCall();
    void disable();
    void destroyed();
    void update();
    void attachMaster();
    void lostMaster();
    void follow(WatchedObject& variable);
    void needUpdates();

    ObjectRef own_;
    World* world_ = nullptr;
    class HolderBase* holder_ = nullptr;
    std::vector<std::unique_ptr<Hook>> hooks_;
    std::vector<Name> names_;
    std::vector<std::pair<std::string, Action>> signals_;
    Action enabled_, disabled_, destroyed_;
    Step *firstDriven_ = nullptr, *lastDriven_ = nullptr;
    Step *firstSelf_ = nullptr, *lastSelf_ = nullptr;
    int running_ = 0;        // steps under way
    mutable int steps_ = 0;  // since the last event, for guard()
    bool started_ = false;   // the holder's start call has come
    bool knowsOwnerAtWake_ = false, countsSteps_ = false, masterMissing_ = false,
         hearsSignals_ = false;
};
