#include "core/LastWord.h"

#include "graph/library.h"

void LastWord::tell() {
    const Component* listener = to_ ? to_->component(listener_) : nullptr;
    if (listener && !listener->on()) return again_.begin();
    sendSignal(graph_, signal_, to_);
}
