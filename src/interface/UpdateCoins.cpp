#include "interface/UpdateCoins.h"

#include "core/Purse.h"
#include "core/ShownCoins.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"

static const PlainComponent<UpdateCoins> type{"UpdateCoins"};

void UpdateCoins::enable() {
    place_ = world().shared<ShownCoins>().changed.join([this] { show(); });
    if (started()) show();
}

void UpdateCoins::disable() { world().shared<ShownCoins>().changed.leave(place_); }

void UpdateCoins::show() const {
    write(label, &Label::text, coinText(world().shared<ShownCoins>().now()));
}
