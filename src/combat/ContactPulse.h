#pragma once
// Lets what hurts at a touch hurt again and again: each touch switches it off for a moment, with a
// flash where the touched thing is, so that the next touch can begin.
#include "graph/library.h"

class ContactPulse {
public:
    // live: whether the damager comes back after the pause; none: always.
    ContactPulse(LogicGraph& graph, const ObjectRef& damager, std::function<bool()> live = {});

    void begin(ObjectRef touched, std::string_view flash, float seconds);  // unless one is running
    bool hold() { return !std::exchange(busy_, true); }  // no more pulses; false: one is running
    void stop();  // the damager stays off, and the next touch counts again

private:
    void end();

    LogicGraph& graph_;
    const ObjectRef& damager_;
    std::function<bool()> live_;
    bool busy_ = false;
    Delay pause_;
};
