// Shows its pictures when the menu opens while coin packs are on sale.
#include "graph/library.h"
#include "hub/GlobalDATA.h"

class sales_banner final : public LogicGraph {
public:
    sales_banner() {
        onLateStart([this] { look(); });
    }

    ObjectList art;

    static void expose(Exposed<sales_banner>& values) { values.all<&sales_banner::art>(); }

private:
    // The hub may only just have begun.
    void look() {
        if (!hub_) hub_ = findObject(*this, "_GlobalDATA");
        if (read(hub_, &GlobalDATA::IsSales_show)) return switchOn(art, Depth::withDescendants);
        if (!hub_ || ++looks_ < 5) pause_.begin(0.1f);
    }

    NamedObject hub_{*this, "_GlobalDATA"};
    int looks_ = 0;
    Delay pause_{*this, [this] { look(); }};
};

static const GraphType<sales_banner> type{"sales_banner"};
