#pragma once
// A shop window whose buttons the device's own purchase service drives: it tells here what was
// bought. The game has no such window so far.
#include <string>
#include <vector>

#include "engine/variables.h"

struct ShopProduct {
    struct Payout {
        bool currency;
        double quantity;
    };
    std::string name;
    std::vector<Payout> payouts;
};

class IapManager final : public Component {
public:
    ObjectRef Coins;     // a label with the plain balance
    ObjectRef BuySound;  // a source

    EXPOSE(Coins, BuySound)

    void onPurchase(const ShopProduct& item);
    void UpdateGUI() { wantUpdates(true); }  // in the next frame
    void onFailPurchase(const ShopProduct& item, const std::string& reason);
    void Close();

protected:
    void start() override;
    void update() override;
    void destroyed() override;

private:
    void showCoins();
};
