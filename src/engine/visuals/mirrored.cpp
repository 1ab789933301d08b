#include "engine/visuals/mirrored.h"

#include <utility>

#include "engine/device.h"
#include "engine/texts.h"
#include "engine/visuals/widgets.h"
#include "engine/world.h"

static const PlainComponent<Mirrored> type{"mirrored"};

void Mirrored::enable() {
    if (!isLanguage(world().device().language, "Arabic", "ar")) return;
    if (std::exchange(done_, true)) return;
    Vec3 place = object().localPosition();
    place.x = 2 * about - place.x;
    if (auto* label = object().component<Label>(); label && label->align != "centre") {
        place.x -= label->width;  // to its left end
        if (label->width == 0) label->align = label->align == "left" ? "right" : "left";
    }
    if (auto* sprite = object().component<Sprite>()) sprite->pivot.x = 1 - sprite->pivot.x;
    object().setLocalPosition(place);
}
