#include "engine/visuals/clearing.h"

#include "engine/world.h"

static const PlainComponent<Clearing> type{"clearing"};

void Clearing::enable() { world().shared<SceneClearing>().now = this; }

void Clearing::disable() {
    Clearing*& now = world().shared<SceneClearing>().now;
    if (now == this) now = nullptr;
}
