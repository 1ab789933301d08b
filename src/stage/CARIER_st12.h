#pragma once
// The ship of the second escort: its parts are set in the scene, and what hits it keeps its force.
#include "stage/CarrierEscort.h"

class CARIER_st12 final : public CarrierEscort {
public:
    EXPOSE(ART, BACK, BLOCK_DAMAGE, CARIER_HP, COINS_SPAWN_LOCATOR, CURENT_HEALTH, HEALTH, HP,
           REWARD, sGudok, WRECK)

private:
    bool findParts() override { return true; }
    int takeHarmOf(ObjectRef hitter) override;
    ObjectRef placeOfLoss(ObjectRef) const override { return COINS_SPAWN_LOCATOR; }
    std::string explosion() const override { return "d13_carier_death"; }
};
