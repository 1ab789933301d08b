// Shows the sale button while a helicopter is on sale. The first time its window opens by itself,
// after the notice of the new stage that began the sale.
#include "hangar/sale_window.h"

class SALES_HELIC_BUTTON_CONTROLLER final : public LogicGraph {
public:
    SALES_HELIC_BUTTON_CONTROLLER() {
        onPerFrame([this] {
            if (gate_.pass(1)) check();
        });
    }

    NamedObject SALES_HELIC{*this, "SALES_HELIC"};

    EXPOSE(SALES_HELIC)

private:
    void check() {
        auto& offers = shared<SaleOffers>();
        if (!offers.isOn() || boostsLieOver()) return switchOff(SALES_HELIC);
        switchOn(SALES_HELIC, Depth::withDescendants);
        if (offers.isNew() && !pause_.running()) pause_.begin(0.5f);
    }

    bool boostsLieOver() const { return bool(findObject(*this, "CLOSE_BOOSTUOGRADE")); }

    // Never over another window, nor on the way into a stage: then it waits for its turn.
    void openByItself() {
        const auto* menu = graphOn<MainMenu>(master());
        const bool quiet = menu && menu->takesTouches() &&
                           isComponentOn(master(), "MainMenu_Component") &&
                           !findObject(*this, "UNLOCK_CAMERA") && !boostsLieOver();
        if (quiet && openSaleWindow(*this)) shared<SaleOffers>().noteSeen();
    }

    TimedGate gate_{*this};
    Delay pause_{*this, [this] { openByItself(); }};
};

static const GraphType<SALES_HELIC_BUTTON_CONTROLLER> type{"SALES_HELIC_BUTTON_CONTROLLER"};
