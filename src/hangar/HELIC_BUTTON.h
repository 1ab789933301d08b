#pragma once
// A helicopter in the hangar: bought for coins and flown from then on. The menu takes the coins,
// then says what they were for.
#include "graph/library.h"
#include "hangar/ComparedBars.h"

class HELIC_BUTTON final : public LogicGraph {
public:
    static constexpr bool ownerKnownAtWake = true;
    HELIC_BUTTON();

    bool DEFAULT = false;                         // owned from the first run
    NamedObject SHOP_ORDER{*this, "SHOP_ORDER"};  // has a mark for each helicopter
    ObjectRef HELIC_OBJ;                          // its name is that of the helicopter
    ObjectRef HEALTH_BAR;
    int CURENT_HEALTH = 0;
    bool EQUIPED = false;
    int hPrice_index = 0;           // place of its price in the hub's list
    ObjectRef UNLOCK_BOOST_BUTTON;  // row of the boost that comes with it
    bool BOUGHT = false;
    ObjectRef EQUIP_CONTAINER, BUY_CONTAINER, EQUIPED_CONTAINER;
    int NEED_RANK = 0;  // counts while the configuration locks helicopters
    ObjectRef LOCKED_CONTAINER;
    int PRICE = 50000;       // coins
    bool IAP_Helic = false;  // sold in the coin store instead

    EXPOSE(DEFAULT, SHOP_ORDER, HELIC_OBJ, HEALTH_BAR, CURENT_HEALTH, EQUIPED, hPrice_index,
           UNLOCK_BOOST_BUTTON, BOUGHT, EQUIP_CONTAINER, BUY_CONTAINER, EQUIPED_CONTAINER,
           NEED_RANK, LOCKED_CONTAINER, PRICE, IAP_Helic)

    bool rankReached() const;

private:
    void begin();
    bool findParts();
    void loadOwnership();
    bool isOffered(const std::string& helicopter) const;
    void awaitPrice();
    void compareHealth();
    void showBoostSlots();
    void equip();
    void showState();
    void buy();
    void take();
    void unlockBoost();

    NamedObject profile_{*this, "_PlayerDATA"}, hub_{*this, "_GlobalDATA"};
    std::string helicopter_, boughtKey_;
    ComparedBars bars_{.height = 100, .behind = 1, .inFront = 3};
    ObjectRef price_;
    Delay firstCheck_{*this, [this] { sendSignal(*this, "ButtonCheck"); }};
    Delay pricePause_{*this, [this] { awaitPrice(); }};
    ForEach<ObjectRef> others_;
};
