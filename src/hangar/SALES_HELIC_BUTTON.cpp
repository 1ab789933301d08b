// The button of the menu that tells how long a helicopter is still on sale, and opens its window.
#include "engine/visuals/widgets.h"
#include "hangar/sale_window.h"

class SALES_HELIC_BUTTON final : public LogicGraph {
public:
    SALES_HELIC_BUTTON() {
        onSignal("A", [this] { openSaleWindow(*this); });
        onPerFrame([this] {
            auto& offers = shared<SaleOffers>();
            if (gate_.pass(0.5f) && offers.isOn()) write(TIME_obj, &Label::text, offers.timeLeft());
        });
    }

    NamedObject TIME_obj{*this, "TIME"};

    EXPOSE(TIME_obj)

private:
    TimedGate gate_{*this};
};

static const GraphType<SALES_HELIC_BUTTON> type{"SALES_HELIC_BUTTON"};
