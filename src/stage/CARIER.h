#pragma once
// The ship that is escorted in stage 4. Whatever hits it is spent, and a rammer costs it the
// rammer's health too. From outside: graphOn<CARIER>(ship)->BLOCK_DAMAGE = true.
#include "stage/CarrierEscort.h"

class CARIER final : public CarrierEscort {
public:
    EXPOSE(BLOCK_DAMAGE, REWARD, HEALTH, sGudok)

private:
    bool findParts() override;
    int takeHarmOf(ObjectRef hitter) override;
    ObjectRef placeOfLoss(ObjectRef hitter) const override { return hitter; }
    std::string explosion() const override { return "CARIER_explosion"; }
};
