#include "hangar/HELIC_BUTTON.h"

#include <algorithm>

#include "core/GlobalVariables.h"
#include "core/Purse.h"
#include "core/_PlayerDATA.h"
#include "engine/animation.h"
#include "engine/visuals/widgets.h"
#include "hangar/BOOST_UPGRADESHOP.h"
#include "hub/GlobalVaraibles_Collection.h"
#include "interface/coin_store.h"
#include "interface/show.h"
#include "services/DUreManagerStat.h"
#include "stage_interface/BoostSlots.h"

static const GraphType<HELIC_BUTTON> type{"HELIC_BUTTON"};

namespace {
constexpr const char* kEquippedKey = "equipedHELIC";
constexpr Colour kMark{1, 1, 1, 171 / 255.f};
}  // namespace

HELIC_BUTTON::HELIC_BUTTON()
    : others_(*this, [this](const ObjectRef& item) { sendSignal(*this, "ButtonCheck", item); }) {
    onStart([this] { begin(); });
    onLateStart([this] {
        if (IAP_Helic) PRICE = 0;
        write(price_, &Label::text, IAP_Helic ? "BUY" : coinText(PRICE));
        if (!IAP_Helic) awaitPrice();
    });
    onSignal("EQUIP", [this] { equip(); });
    onSignal("BUY", [this] { buy(); });
    onSignal("IAP_BUY_OK", [this] { take(); });
    onSignal("ButtonCheck", [this] { compareHealth(); });
    onSignal("UNEQUIP", [this] {
        EQUIPED = false;
        sendSignal(*this, "CHECKRANK");
    });
    onSignal("CHECKRANK", [this] { showState(); });
}

// --- the hangar opens

void HELIC_BUTTON::begin() {
    write(childNamed(SHOP_ORDER, nameOf(own()), Depth::withDescendants), &Sprite::colour, kMark);
    write(childNamed(LOCKED_CONTAINER, "NUMBER", Depth::withDescendants), &Label::text,
          toText(NEED_RANK));
    if (!findParts()) return;
    helicopter_ = nameOf(HELIC_OBJ);
    boughtKey_ = helicopter_ + "_B";
    CURENT_HEALTH = read(HELIC_OBJ, &GlobalVariables::Unit_Health);
    showBoostSlots();
    loadOwnership();
    firstCheck_.begin(1);
}

bool HELIC_BUTTON::findParts() {
    bars_.inUse = childNamed(HEALTH_BAR, "EQUIPED");
    bars_.offered = childNamed(HEALTH_BAR, "NEW");
    price_ = childTagged(own(), "price", Depth::withDescendants);
    if (bars_.inUse && bars_.offered && price_) return true;
    tellMissing(*this, price_ ? "a health bar" : "a price");
    return false;
}

void HELIC_BUTTON::loadOwnership() {
    Preferences& kept = world().preferences();
    BOUGHT = DEFAULT || kept.flag(boughtKey_, BOUGHT);
    kept.set(boughtKey_, BOUGHT);
    const std::string equipped = kept.text(kEquippedKey);
    const bool stepsIn = DEFAULT && !isOffered(equipped);
    sendSignal(*this, equipped == helicopter_ || stepsIn ? "EQUIP" : "UNEQUIP");
}

// Nobody is to stand there without a helicopter because theirs has left the game.
bool HELIC_BUTTON::isOffered(const std::string& helicopter) const {
    return std::ranges::any_of(childrenOf(parentOf(own())), [&](const ObjectRef& item) {
        return nameOf(read(item, &HELIC_BUTTON::HELIC_OBJ)) == helicopter;
    });
}

void HELIC_BUTTON::awaitPrice() {
    if (!hub_) hub_ = findObject(*this, "_GlobalDATA");
    const auto* tables = graphOn<GlobalVaraibles_Collection>(hub_);
    if (!tables || !tables->helicPrices_ok) return pricePause_.begin(1.2f);
    if (tables->helicPrices.empty()) return;
    PRICE = entry(*this, tables->helicPrices, hPrice_index);
    write(price_, &Label::text, coinText(PRICE));
}

// --- what is shown

void HELIC_BUTTON::compareHealth() {
    const auto most = static_cast<float>(read(profile_, &PlayerDATA::HELIC_MAX_HEALTH));
    const auto share = [&](int health) { return divide(*this, static_cast<float>(health), most); };
    bars_.show(share(read(profile_, &PlayerDATA::HELIC_EQUIPED_HEALTH)), share(CURENT_HEALTH));
    write(childNamed(parentOf(HEALTH_BAR), "FIGURE"), &Label::text, toText(CURENT_HEALTH));
    if (world().preferences().text(kEquippedKey) != helicopter_) sendSignal(*this, "UNEQUIP");
}

void HELIC_BUTTON::showBoostSlots() {
    int open = BoostSlots::of(helicopter_, world().assets());
    for (const ObjectRef& slot : childrenOf(childNamed(parentOf(HEALTH_BAR), "BOOST SLOTS")))
        show(childNamed(slot, "ACTIVE"), open-- > 0);
}

void HELIC_BUTTON::showState() {
    BOUGHT |= world().preferences().flag(boughtKey_);  // a shop may have delivered it meanwhile
    if (BOUGHT) unlockBoost();
    const bool locked = !BOUGHT && !rankReached();
    show(LOCKED_CONTAINER, locked);
    show(EQUIPED_CONTAINER, !locked && EQUIPED);
    show(EQUIP_CONTAINER, !locked && !EQUIPED && BOUGHT);
    show(BUY_CONTAINER, !locked && !EQUIPED && !BOUGHT);
}

bool HELIC_BUTTON::rankReached() const {
    return !world().shared<DUreManagerStat>().isRangHelicRegim() ||
           read(profile_, &PlayerDATA::RANK_CURENT) >= NEED_RANK;
}

// --- flying it

void HELIC_BUTTON::equip() {
    write(profile_, &PlayerDATA::HELIC_EQUIPED_HEALTH, CURENT_HEALTH);
    world().preferences().set(kEquippedKey, helicopter_);
    EQUIPED = true;
    sendSignal(*this, "CHECKRANK");
}

// --- buying it

void HELIC_BUTTON::buy() {
    if (IAP_Helic)
        openCoinStore(*this);
    else
        take();
}

void HELIC_BUTTON::take() {
    BOUGHT = true;
    world().preferences().set(boughtKey_, true);
    sendSignal(*this, "EQUIP");
    spawnAt(*this, "", "NEW HELICOPTER FX", positionOf(HELIC_OBJ));
    if (auto* clips = ownerOn<Animation>(HELIC_OBJ)) clips->play("PRESENTED");
    sendSignal(*this, "setDUreHelicopter", hub_);
    sendSignal(*this, "setAchives_static", hub_);
    if (IAP_Helic) others_.begin(childrenOf(parentOf(own())));
}

void HELIC_BUTTON::unlockBoost() {
    if (!UNLOCK_BOOST_BUTTON || !UNLOCK_BOOST_BUTTON->activeSelf()) return;
    const std::string boost = read(UNLOCK_BOOST_BUTTON, &BOOST_UPGRADESHOP::NAME);
    if (world().preferences().integer(boost, -1) >= 0) return;
    world().preferences().set(boost, 0);
    sendSignal(*this, "U", UNLOCK_BOOST_BUTTON);
}
