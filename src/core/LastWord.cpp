#include "core/LastWord.h"

#include "graph/library.h"

void LastWord::tell() {
    const Component* listener = to_ ? to_->component(listener_) : nullptr;
    listener && !listener->on() ? again_.begin() : sendSignal(graph_, signal_, to_);
}
