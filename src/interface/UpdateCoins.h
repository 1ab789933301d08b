#pragma once
// Keeps a label at the player's coins: it hears of each new balance, whoever paid or earned.
#include "engine/component.h"
#include "engine/variables.h"

class UpdateCoins final : public Component {
public:
    ObjectRef label;
    float countTime = 0;  // seconds, as they pass, in which it counts up to more coins

    EXPOSE(label, countTime)

protected:
    void enable() override;
    void update() override;
    void disable() override;

private:
    friend class CoinsToCome;
    int seen() const;
    void follow();
    void show(int coins);

    int place_ = 0;   // among those who hear of the balance
    int toCome_ = 0;  // belongs to the balance and is still seen elsewhere
    int shown_ = 0, from_ = 0;
    double since_ = 0;  // real time
};

// Coins that are paid already and still count over to a label: a reward, the earnings of a flight.
// When who holds them ends, the label has them all: it never stops half-way.
class CoinsToCome {
public:
    CoinsToCome() = default;
    CoinsToCome(const CoinsToCome&) = delete;
    ~CoinsToCome() { end(); }

    void begin(ObjectRef label, int coins);  // before they are paid
    void leave(int coins);                   // so many are still to come
    void end();

private:
    ObjectRef label_;
    int coins_ = 0;
};
