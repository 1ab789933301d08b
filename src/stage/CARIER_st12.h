#pragma once
// The ship of the second escort: its parts are set in the scene, and what hits it keeps its force.
#include "stage/CarrierEscort.h"

class CARIER_st12 final : public CarrierEscort {
public:
    static void expose(Exposed<CARIER_st12>& values) {
        values.all<&CARIER_st12::ART, &CARIER_st12::BACK, &CARIER_st12::BLOCK_DAMAGE,
                   &CARIER_st12::CARIER_HP, &CARIER_st12::COINS_SPAWN_LOCATOR,
                   &CARIER_st12::CURENT_HEALTH, &CARIER_st12::HEALTH, &CARIER_st12::HP,
                   &CARIER_st12::REWARD, &CARIER_st12::sGudok>();
    }

private:
    bool findParts() override { return true; }
    int takeHarmOf(ObjectRef hitter) override;
    ObjectRef placeOfLoss(ObjectRef) const override { return COINS_SPAWN_LOCATOR; }
    std::string explosion() const override { return "d13_carier_death"; }
};
