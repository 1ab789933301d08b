#include "hangar/SALES_HELIC.h"

#include "engine/input.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "menu/MainMenu.h"
#include "services/SKEventListener.h"
#include "services/SaleOffers.h"

static const GraphType<SALES_HELIC> type{"SALES_HELIC"};

static constexpr const char* kClip = "SALES HELIC SHOW";

SALES_HELIC::SALES_HELIC()
    : items_(
          *this, [this](const ObjectRef& item) { sendSignal(*this, "ButtonCheck", item); },
          [this] { sendSignal(*this, "SALE OK"); }) {
    // It doesn't freeze the menu, which hears what is bought.
    onGraphState([this] { menuCovered_.begin(master(), &MainMenu::IAP_SHOP, true); }, {}, {});
    onStart([this] { open(); });
    onSignal("TIME", [this] { countDown(); });
    onSignal("SHOW", [this] { show(); });
    onSignal("SALE OK", [this] {
        sold_ = true;
        leave();
    });
    onKeys([this] { feel(); });
}

void SALES_HELIC::open() {
    setAngles(own(), {-90, 0, 0});
    sendSignal(*this, "TIME");
    sendSignal(*this, "SHOW");
}

void SALES_HELIC::show() {
    shows_.begin(own(), kClip);
    switchOn(Camera_OBJ, Depth::withDescendants);
}

// Its own helicopter, after which the window is named: a new stage may put another one on sale.
bool SALES_HELIC::isOffered() const {
    auto& offers = shared<SaleOffers>();
    return offers.isOn() && contains(nameOf(own()), offers.helicopter());
}

// The window goes with its offer, but never while it opens or under a purchase.
void SALES_HELIC::countDown() {
    const auto& offers = shared<SaleOffers>();
    if (isOffered()) {
        write(TIME_OBJ, &Label::text, offers.timeLeft());
        write(PRICE, &Label::text, offers.price());
    } else if (ready_) {
        return leave();
    }
    second_.begin(1);
}

void SALES_HELIC::feel() {
    const ObjectRef button = tap_.pressed();
    if (!ready_) return;
    if (button && button == BUY)
        buy();
    else if ((button && button == CLOSE) || world().input().wasReleased(key::escape))
        leave();
}

// --- a purchase

void SALES_HELIC::buy() {
    if (!childNamed(helicopters_, HELIC_SHOP_NUMBER))  // nobody could hand it over
        return tellMissing(*this, "a helicopter in the hangar");
    if (!isOffered()) return leave();
    ready_ = false;
    patience_.begin(world().clock);
    shared<SKEventListener>().buyHelicSale();
    ring_ = spawnAt(*this, "", "loadingRing", {0, -99999, 0});
    storePause_.begin(0);
}

// A shop that stays silent locks nobody in; what it sells later is delivered all the same.
void SALES_HELIC::awaitStore() {
    const int answer = shared<SKEventListener>().buy_param;
    if (answer == 0 && patience_.lasts()) return storePause_.begin(0.1f);
    if (ring_) sendSignal(*this, "CLOSE", ring_);
    if (answer > 0) return deliver();
    ready_ = true;
}

void SALES_HELIC::deliver() {
    sendSignal(*this, "BUY", childNamed(helicopters_, HELIC_SHOP_NUMBER));
    All_HELICLots = childrenOf(helicopters_);
    items_.begin(All_HELICLots);
}

// --- the end

void SALES_HELIC::leave() {
    ready_ = false;
    second_.stop();
    goes_.begin(own(), kClip, {.speed = -1});
}

// Only now: a second tap on the cross would else reach what lies behind it.
void SALES_HELIC::end() {
    if (sold_) {
        sendSignal(*this, "TO HANGAR", master());
        sendSignal(*this, "AS_C", master());  // the weapon shop may have been open
    }
    destroy(own());
}
