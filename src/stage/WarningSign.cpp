#include "stage/WarningSign.h"

#include "graph/library.h"

static const GraphType<WarningSign> type{"WarningSign"};

WarningSign::WarningSign() {
    onStart([this] { blink(); });
}

void WarningSign::blink() {
    unit_ = parentOf(own());
    const ObjectRef picture = childTagged(own(), "animationContainer", Depth::withDescendants);
    if (!picture) return tellMissing(*this, "a part tagged \"animationContainer\"");
    setParent(own(), frame_);
    blinking_.begin(picture, "VosklZnak", {.speed = AnimSpeed});
}

void WarningSign::setUnitGoing() {
    switchComponents(
        {unit_},
        {"Unit_ForwardMove_Component", "UNIT_KAMIKLASER_Component", "activate_me_Component"}, true);
    destroy(own());
}
