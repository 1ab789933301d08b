#include "stage_interface/BOOST_BUTTON_BUY.h"

#include "engine/assets.h"
#include "engine/visuals/panels.h"
#include "engine/visuals/widgets.h"
#include "interface/coin_store.h"
#include "stage_interface/INGAME_GUI_PREPARE.h"

static const GraphType<BOOST_BUTTON_BUY> type{"BOOST_BUTTON_BUY"};

namespace {
constexpr Vec3 kNormal{1, 1, 1}, kPressed{1.1f, 1.1f, 1.1f};
constexpr float kPulse = 0.2f;  // seconds
}  // namespace

BOOST_BUTTON_BUY::BOOST_BUTTON_BUY()
    : swell_(*this, {.changed = [this](Vec3 scale) { setScale(own(), scale); },
                     .finished =
                         [this] {
                             setScale(own(), swell_.value());
                             shrink_.begin(swell_.value(), kNormal, kPulse, {.smooth = true});
                         }}),
      fadeOut_(*this, {.bound = [this](float alpha) { write(own(), &PanelAlpha::alpha, alpha); },
                       .finished = [this] { switchOff(own(), Depth::withDescendants); }}),
      shrink_(*this, {.bound = [this](Vec3 scale) { setScale(own(), scale); }}) {
    onStart([this] { begin(); });
    onSignal("BUY", [this] { buy(); });
    onSignal("P", [this] { showPress(); });
}

// --- for sale

void BOOST_BUTTON_BUY::begin() {
    write(PRICE_OBJ, &Label::text, coinText(PRICE));
    enlist();
    if (world().preferences().integer(BOOST_PREFAB) < 0)
        lock();
    else
        switchOff(LOCK, Depth::withDescendants);
    if (BOOST_PREFAB == "MAGNIT") ownMagnet();
}

// The interface hides the buttons it knows when no slot is left.
void BOOST_BUTTON_BUY::enlist() {
    using Interface = INGAME_GUI_PREPARE;
    constexpr std::pair<const char*, NamedObject Interface::*> known[] = {
        {"AIR_STRIKE", &Interface::BUY_AIRSTRIKE},
        {"ART_STRIKE", &Interface::BUY_ARTSTRIKE},
        {"FLAYERS", &Interface::BUY_FLAYERS},
        {"DRONES", &Interface::BUY_DRONES},
        {"HEAL", &Interface::BUY_HEAL},
        {"SATELLITE", &Interface::BUY_SATELLITE}};
    for (const auto& [name, button] : known)
        if (contains(BOOST_PREFAB, name)) return write(interface_, button, own());
}

void BOOST_BUTTON_BUY::lock() {
    switchOff(BACK, Depth::withDescendants);
    switchOff(PRICE_OBJ, Depth::withDescendants);
    switchComponent(own(), "collider", false);
}

// Whoever owns the magnet has it in every flight without a tap.
void BOOST_BUTTON_BUY::ownMagnet() {
    switchOn(IS_OK, Depth::withDescendants);
    switchOff(LOCK, Depth::withDescendants);
    lock();
    PRICE = 0;
    magnet_.begin(3);
}

// --- a purchase

void BOOST_BUTTON_BUY::buy() {
    if (outcome_.settled()) return;
    canBuy_ = purse_.affords(PRICE);
    sendSignal(*this, "P");
    if (!purse_.open() || distanceBought_) return;
    if (!canBuy_)
        openCoinStore(*this);
    else if (IS_DISTBOOST)
        buyDistance();
    else
        buyInto(IS_INSTABOOST ? &INGAME_GUI_PREPARE::INSTABOOST_SLOTS
                              : &INGAME_GUI_PREPARE::BOOST_SLOTS);
}

void BOOST_BUTTON_BUY::buyDistance() {
    distanceBought_ = true;
    lock();
    purse_.buy(PRICE);
    sendSignal(*this, "BOOST_DIST", master());
}

void BOOST_BUTTON_BUY::buyInto(ObjectList INGAME_GUI_PREPARE::*slots) {
    ObjectList free = read(interface_, slots);
    if (free.empty()) return;
    if (!world().assets().find("GUI/" + BOOST_PREFAB))
        return world().log.runtime(Log::error, "\"" + BOOST_PREFAB +
                                                   "\" can't be delivered, so it isn't sold: there "
                                                   "is no template \"GUI/" +
                                                   BOOST_PREFAB + "\".");
    const ObjectRef slot = free.front();
    purse_.noteBalanceBefore();
    purse_.buy(PRICE);
    // Below an anchored object, so that it stays in reach when the device is turned.
    setParent(spawn(*this, "GUI", BOOST_PREFAB, slot), childNamed(interface_, "BOUGHT"));
    sendSignal(*this, "dureBoostBuy_" + BOOST_PREFAB, hub_);
    free = read(interface_, slots);
    removeFirst(free, slot);
    write(interface_, slots, free);
    destroy(slot);
    if (free.empty() && !IS_INSTABOOST) sendSignal(*this, "HIDE_ACT_BOOSTS", interface_);
}

// --- the press

void BOOST_BUTTON_BUY::showPress() {
    spawn(*this, "GUI", "BOOST BUY FX", BOOST_IMAGE);
    swell_.begin(kNormal, kPressed, kPulse, {.smooth = true});
    if (!canBuy_ || !IS_INSTABOOST) return;
    switchComponent(own(), "collider", false);
    fadeOut_.begin(1, 0, kPulse);
}
