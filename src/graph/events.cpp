// What a graph's constructor can react to.
#include <array>
#include <utility>

#include "graph/graph.h"

namespace {

auto plain(Action action) {
    return [action = std::move(action)](const Event&) { action(); };
}

auto inPhase(Event::Phase phase, Action action) {
    return [phase, action = std::move(action)](const Event& event) {
        if (event.phase == phase) action();
    };
}

auto byPhase(ObjectAction begins, ObjectAction lasts, ObjectAction ends) {
    return [actions = std::array{std::move(begins), std::move(lasts), std::move(ends)}](
               const Event& event) {
        if (const ObjectAction& action = actions[event.phase]) action(event.other);
    };
}

auto of(ContactActions actions) {
    return byPhase(std::move(actions.begins), std::move(actions.lasts), std::move(actions.ends));
}

auto of(TriggerActions actions) {
    return byPhase(std::move(actions.enter), std::move(actions.stay), std::move(actions.exit));
}

auto ofState(Action enabled, Action disabled, Action destroyed) {
    return [actions = std::array{std::move(enabled), Action(), std::move(disabled),
                                 std::move(destroyed)}](const Event& event) {
        if (const Action& action = actions[event.phase]) action();
    };
}

}  // namespace

void LogicGraph::onStart(Action action, On on) {
    hook(EventFamily::start, on, inPhase(Event::begins, std::move(action)));
}
void LogicGraph::onLateStart(Action action, On on) {
    hook(EventFamily::start, on, inPhase(Event::ends, std::move(action)));
}
void LogicGraph::onPerFrame(Action action, On on) {
    hook(EventFamily::perFrame, on, plain(std::move(action)));
}
void LogicGraph::onLateFrame(Action action, On on) {
    hook(EventFamily::lateFrame, on, plain(std::move(action)));
}
void LogicGraph::onPhysicsStep(Action action, On on) {
    hook(EventFamily::physicsStep, on, plain(std::move(action)));
}

void LogicGraph::onSignal(std::string_view signal, Action action) {
    signals_.emplace_back(signal, std::move(action));
    if (std::exchange(hearsSignals_, true)) return;
    hook(EventFamily::signal, On::own, [this](const Event& event) {
        const std::string heard(event.text);  // the sender may change its own while it is handled
        for (const auto& [text, answer] : signals_)
            if (text == heard) answer();
    });
}
void LogicGraph::onAnySignal(std::function<void(const std::string&)> action) {
    hook(EventFamily::signal, On::own,
         [action = std::move(action)](const Event& event) { action(std::string(event.text)); });
}
void LogicGraph::onCustomEvent(std::function<void(const Event&)> action, On on) {
    hook(EventFamily::custom, on, std::move(action));
}

void LogicGraph::onKeys(Action action, On on) {
    hook(EventFamily::keys, on, plain(std::move(action)));
}
void LogicGraph::onTilt(std::function<void(Vec3)> action) {
    hook(EventFamily::tilt, On::master,
         [action = std::move(action)](const Event& event) { action(event.vector); });
}
void LogicGraph::onFocus(std::function<void(bool)> action) {
    hook(EventFamily::focus, On::master,
         [action = std::move(action)](const Event& event) { action(event.flag); });
}

void LogicGraph::onContact(ContactActions actions) {
    hook(EventFamily::contact, On::own, of(std::move(actions)));
}
void LogicGraph::onContact(WatchedObject& variable, ContactActions actions) {
    hook(EventFamily::contact, variable, of(std::move(actions)));
}
void LogicGraph::onTrigger(TriggerActions actions) {
    hook(EventFamily::trigger, On::own, of(std::move(actions)));
}
void LogicGraph::onTrigger(WatchedObject& variable, TriggerActions actions) {
    hook(EventFamily::trigger, variable, of(std::move(actions)));
}
void LogicGraph::onTrigger(ObjectRef object, TriggerActions actions) {
    hook(EventFamily::trigger, object, of(std::move(actions)));
}

void LogicGraph::onClick(WatchedObject& button, Action action) {
    hook(EventFamily::click, button, plain(std::move(action)));
}
void LogicGraph::onWidget(WatchedObject& widget, std::function<void(const Event&)> action) {
    hook(EventFamily::widget, widget, std::move(action));
}
void LogicGraph::onVisible(Action action) {
    hook(EventFamily::visible, On::own, plain(std::move(action)));
}
void LogicGraph::onVisible(WatchedObject& variable, Action action) {
    hook(EventFamily::visible, variable, plain(std::move(action)));
}
void LogicGraph::onRendered(Action action) {
    hook(EventFamily::rendered, On::own, plain(std::move(action)));
}
void LogicGraph::onObjectState(Action enabled, Action disabled, Action destroyed) {
    hook(EventFamily::state, On::own,
         ofState(std::move(enabled), std::move(disabled), std::move(destroyed)));
}
void LogicGraph::onObjectState(WatchedObject& variable, Action enabled, Action disabled,
                               Action destroyed) {
    hook(EventFamily::state, variable,
         ofState(std::move(enabled), std::move(disabled), std::move(destroyed)));
}
void LogicGraph::onGraphState(Action enabled, Action disabled, Action destroyed) {
    enabled_ = std::move(enabled);
    disabled_ = std::move(disabled);
    destroyed_ = std::move(destroyed);
}
