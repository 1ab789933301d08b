#pragma once
#include "engine/object.h"

// Shows a part of a window or takes it away. Unlike switchOn and switchOff it counts also while
// something above the part hides it.
inline void show(const ObjectRef& part, bool on) {
    if (part) part->setActive(on);
}
