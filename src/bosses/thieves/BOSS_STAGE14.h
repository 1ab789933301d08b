#pragma once
// The thieves of stage 14: three tanks come one after another and steal coins. What is left of them
// at the end belongs to the player; with the last coin the stage is lost.
#include "bosses/Arena.h"
#include "combat/bosses.h"

class BOSS_STAGE14 final : public LogicGraph {
public:
    BOSS_STAGE14();

    int MONEY = 20000;    // what can still be won, or stolen
    ObjectRef MONEY_ART;  // the label that shows it
    ObjectRef COINS_SPAWN_LOCATOR;
    ObjectRef FIREWORKS;  // for whoever has all the coins
    NamedObject W1{*this, "_W1"}, W2{*this, "_W2"}, W3{*this, "_W3"};  // the tanks
    NamedObject SPAWNER{*this, "_SPAWNER"};                            // holds their waves
    std::string SPAWN_NEXT_BOSS = "SPAWN_NEXT_BOSS";

    static void expose(Exposed<BOSS_STAGE14>& values) {
        using Boss = BOSS_STAGE14;
        values("_W1", &Boss::W1);
        values("_W2", &Boss::W2);
        values("_W3", &Boss::W3);
        values("_SPAWNER", &Boss::SPAWNER);
        values.all<&Boss::COINS_SPAWN_LOCATOR, &Boss::SPAWN_NEXT_BOSS, &Boss::MONEY,
                   &Boss::MONEY_ART, &Boss::FIREWORKS>();
    }

private:
    void begin();
    void sendNext();
    bool allBeaten() const;
    void reward();
    void watchMoney();
    void showMoney(int coins);
    void loseMoney();

    NamedObject zone_{*this, "ActionZONE"};
    int sent_ = 0;    // tanks
    int shown_ = -1;  // coins on the label
    bool over_ = false;

    Arena arena_{*this, [this] { firstTank_.begin(1); }};
    Delay firstTank_{*this, [this] { sendSignal(*this, SPAWN_NEXT_BOSS); }};
    Delay waves_{*this, [this] { sendNext(); }};
    Delay lastTank_{*this, [this] { sendSignal(*this, SPAWN_NEXT_BOSS); }};
    CoinShower coins_{*this, COINS_SPAWN_LOCATOR, [this] { sendSignal(*this, "END"); },
                      CoinShower::toThePlayer};
    Interpolate<int> payout_;
    Delay lost_{*this, [this] { end_.finish(); }};
    StageEnd end_{*this, [this] { return allBeaten(); }};
};
