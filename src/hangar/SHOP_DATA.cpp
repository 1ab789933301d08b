#include "hangar/SHOP_DATA.h"

#include "graph/library.h"

static const GraphType<SHOP_DATA> type{"SHOP_DATA"};

SHOP_DATA::SHOP_DATA() {
    onStart(
        [this] {
            if (!helicopters_) tellMissing(*this, "HelicsBar");
            HELICS_GUNSLOTS = childrenTagged(helicopters_, "G_SLOT", Depth::withDescendants);
            HELICS_MISSLOTS = childrenTagged(helicopters_, "M_SLOT", Depth::withDescendants);
        },
        On::master);
}
