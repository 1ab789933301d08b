#include "engine/event.h"

#include "engine/world.h"
#include "engine/world_rosters.h"

EventSource::EventSource(SceneObject& object, EventFamily family)
    : object_(object), family_(family) {
    object.world().rosters_->events[static_cast<int>(family)].join(*this);
}

EventSource::~EventSource() {
    object_.world().rosters_->events[static_cast<int>(family_)].leave(*this);
    for (EventListener* listener : listeners_)
        if (listener) {
            listener->place_ = -1;
            listener->sourceGone();
        }
}

void EventSource::join(EventListener& listener) {
    if (depth_ == 0) closeGaps();  // some families are hardly ever raised
    listener.place_ = static_cast<int>(listeners_.size());
    listeners_.push_back(&listener);
    if (++count_ == 1) object_.world().rosters_->listenTo(*this);
}

void EventSource::leave(EventListener& listener) {
    if (listener.place_ < 0) return;
    listeners_[listener.place_] = nullptr;
    listener.place_ = -1;
    if (--count_ == 0) object_.world().rosters_->listenTo(*this);
}

void EventSource::raise(const Event& event) {
    if (count_ == 0) return;
    const size_t present = listeners_.size();
    depth_++;
    for (size_t i = 0; i < present; i++)
        if (EventListener* listener = listeners_[i])
            object_.world().guarded([&] { listener->hear(event); });
    if (--depth_ == 0) closeGaps();
}

void EventSource::closeGaps() {
    if (listeners_.size() < 8 || listeners_.size() < 2 * static_cast<size_t>(count_)) return;
    size_t to = 0;
    for (EventListener* listener : listeners_)
        if (listener) {
            listener->place_ = static_cast<int>(to);
            listeners_[to++] = listener;
        }
    listeners_.resize(to);
}
