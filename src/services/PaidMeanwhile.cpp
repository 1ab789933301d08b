#include "services/PaidMeanwhile.h"

#include "core/CoinFile.h"
#include "engine/preferences.h"
#include "engine/world.h"
#include "services/LoginMailManager.h"
#include "services/SKConst.h"
#include "services/SaleOffers.h"

// In the preferences: so many coins, and a flag for each helicopter's product.
static const std::string kCoins = "PAID_MEANWHILE", kHelicopter = "PAID_MEANWHILE ";

// Before the start of the game nobody is known yet, and nobody has asked for a profile.
bool PaidMeanwhile::awaitsProfile() const {
    const auto& account = world_.shared<LoginMailManager>();
    const bool asked = account.is_auto_login_comp == 0 && !account.uemail.empty();
    return asked || !account.received.empty();
}

void PaidMeanwhile::note(int coins) {
    Preferences& kept = world_.preferences();
    if (awaitsProfile() && coins != 0) kept.set(kCoins, saturatedSum(kept.integer(kCoins), coins));
}

void PaidMeanwhile::note(const std::string& product) {
    if (awaitsProfile()) world_.preferences().set(kHelicopter + product, true);
}

void PaidMeanwhile::forget() {
    world_.preferences().remove(kCoins);
    for (const auto& sale : SKConst::HELICOPTER_SALES)
        world_.preferences().remove(kHelicopter + sale.product);
}

void PaidMeanwhile::handOver() {
    const int coins = world_.preferences().integer(kCoins);
    for (const auto& sale : SKConst::HELICOPTER_SALES)
        if (world_.preferences().flag(kHelicopter + sale.product))
            world_.shared<SaleOffers>().handOver(sale.product);
    forget();
    if (coins != 0) world_.shared<SKConst>().addToIAPCript(coins);
}
