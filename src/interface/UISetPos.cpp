#include "interface/UISetPos.h"

#include "engine/device.h"
#include "engine/world.h"

static const PlainComponent<UISetPos> type{"UISetPos"};

void UISetPos::start() {
    const Device& device = world().device();
    if (device.width <= 0 || device.height / device.width <= 1) return world().remove(*this);
    if (dot(Pos, Pos) < 1e-10f) Pos = object().localPosition();
    wantLateUpdates(true);
}
