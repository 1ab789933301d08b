#pragma once
// Events that hang on scene objects: who listens to an object's contacts, signals, frames ...
#include <string_view>

#include "engine/object.h"

enum class EventFamily : uint8_t {
    start,  // phase begins: start event; ends: late start
    perFrame,
    lateFrame,
    physicsStep,
    signal,   // text
    custom,   // text, other = sender, number
    contact,  // phase, other
    trigger,  // phase, other
    keys,
    click,
    widget,  // text = message, flag, vector, other
    state,   // phase begins: switched on; ends: off; destroyed
    visible,
    rendered,
    tilt,   // vector = reading
    focus,  // flag
    count   // of families
};
constexpr size_t kEventFamilies = static_cast<size_t>(EventFamily::count);

struct Event {
    enum Phase : uint8_t { begins, lasts, ends, destroyed };
    EventFamily family;
    Phase phase = begins;
    ObjectRef other = {};
    std::string_view text = {};
    int number = 0;
    bool flag = false;
    Vec3 vector = {};
};

class EventListener {
public:
    virtual void hear(const Event& event) = 0;
    virtual void sourceGone() = 0;  // the object is destroyed

protected:
    ~EventListener() = default;

private:
    friend class EventSource;
    int place_ = -1;
};

// One family of events on one object; made when first listened to, and never removed.
class EventSource {
public:
    EventSource(SceneObject& object, EventFamily family);
    ~EventSource();
    EventSource(const EventSource&) = delete;

    SceneObject& object() const { return object_; }
    EventFamily family() const { return family_; }
    void join(EventListener& listener);
    void leave(EventListener& listener);
    bool anyListener() const { return count_ > 0; }

    // At once, to those present now, in the order in which they joined.
    void raise(const Event& event);

    int place = -1;        // in the world's roster of this family
    int startsRaised = 0;  // start event, late start

private:
    void closeGaps();  // that left listeners leave; not while an event is raised

    SceneObject& object_;
    EventFamily family_;
    std::vector<EventListener*> listeners_;
    int count_ = 0, depth_ = 0;
};
