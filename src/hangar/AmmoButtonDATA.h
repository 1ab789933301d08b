#pragma once
// A gun or a missile weapon in the hangar's shop: bought for coins, raised by three levels, mounted
// on every helicopter. The menu takes the coins, then says what they were for.
#include "core/_PlayerDATA.h"
#include "hangar/WeaponCard.h"
#include "interface/Pulse.h"

class AmmoButtonDATA final : public LogicGraph {
public:
    AmmoButtonDATA();

    float UPGRADE_PriceCoef = 0.8f;  // of the price, for the first level
    int Price = 0;                   // coins
    int UPGRADE_Price = 0;           // coins for the next level
    bool DefaultGun = false;         // owned from the first run
    float RELOAD_TIME = 0;           // seconds
    std::string VISUAL_PREFAB;       // template of its shots
    std::vector<int> DAMAGE_up;      // at levels 1, 2 and 3
    int NEED_RANK = 0;
    std::string GUN_NAME;
    float MAX_DPS = 0;  // damage a second of the strongest weapon, known to that one only
    float SHOOT_INTERVAL_next = 0;
    int Upgrade_level = 0;
    std::vector<float> SHOOT_INTERVAL_up;  // at levels 1, 2 and 3
    bool EQUIPED = false;
    float DPS_next = 0;        // damage a second at the next level
    float SHOOT_INTERVAL = 0;  // seconds
    float DPS = 0;             // damage a second
    int BULLETS_COUNT = 0;
    int DAMAGE = 0;             // of each shot
    bool LAST_GUN_LOT = false;  // the strongest of its kind

    EXPOSE(UPGRADE_PriceCoef, Price, UPGRADE_Price, DefaultGun, RELOAD_TIME, VISUAL_PREFAB,
           DAMAGE_up, NEED_RANK, GUN_NAME, MAX_DPS, SHOOT_INTERVAL_next, Upgrade_level,
           SHOOT_INTERVAL_up, EQUIPED, DPS_next, SHOOT_INTERVAL, DPS, BULLETS_COUNT, DAMAGE,
           LAST_GUN_LOT)

    bool bought() const { return bought_; }
    bool complete() const { return Upgrade_level >= WeaponCard::kLevels; }
    bool rankReached() const;

private:
    void open();
    void restore();
    bool isStoredAsEquipped() const;
    bool mustStepIn() const;

    void showState();
    void showUpgrade();
    void compareDamage();
    float PlayerDATA::*equippedDamage() const;

    void buy();
    void countInStore(int more);
    void equip();
    void mount(ObjectRef slot);
    void storeFigures();
    void upgrade();
    void takeLevel(int level);
    float damageASecond(int level) const;

    NamedObject profile_{*this, "_PlayerDATA"}, shop_{*this, "SHOP"}, hub_{*this, "_GlobalDATA"};
    bool isGun_ = false, bought_ = false;
    std::string kind_;  // "G" or "M"
    std::string boughtKey_, levelKey_, equippedKey_;
    int baseDamage_ = 0;
    float baseInterval_ = 0;
    WeaponCard card_;
    ObjectList slots_;  // on all helicopters

    Pulse press_{*this};
    ForEach<ObjectRef> mounting_;
    Pulse knock_{*this};
};
