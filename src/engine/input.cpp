#include "engine/input.h"

#include <algorithm>

void Input::latch() {
    heldBefore_ = anyHeld_;
    changes_.clear();
    std::vector<Change> later;
    for (const Change& change : arrived_) {
        const auto same = [&](const Change& other) { return other.key == change.key; };
        const bool down = std::find(held_.begin(), held_.end(), change.key) != held_.end();
        if (std::any_of(changes_.begin(), changes_.end(), same) ||
            std::any_of(later.begin(), later.end(), same))
            later.push_back(change);
        else if (change.down != down)
            changes_.push_back(change);
    }
    arrived_ = std::move(later);
    for (const Change& change : changes_) {
        if (!change.down) {
            std::erase(held_, change.key);
            continue;
        }
        held_.push_back(change.key);
        if (change.key == key::pointer) touchedAt_ = change.pointer, ++touches_;
    }
    anyHeld_ = !held_.empty();
    pointer_ = nextPointer_;
    tilts_.swap(tiltsArrived_);
    tiltsArrived_.clear();
    focus_.swap(focusArrived_);
    focusArrived_.clear();
}

bool Input::wentDown(int key) const {
    return std::any_of(changes_.begin(), changes_.end(),
                       [&](const Change& change) { return change.key == key && change.down; });
}

bool Input::isHeld(int key) const {
    return std::find(held_.begin(), held_.end(), key) != held_.end();
}

bool Input::wasReleased(int key) const {
    return std::any_of(changes_.begin(), changes_.end(),
                       [&](const Change& change) { return change.key == key && !change.down; });
}
