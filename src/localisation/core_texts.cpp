// What classes of the core say in the player's language, so that the core itself needs no
// languages.
#include "core/DUreManager.h"
#include "core/SKConst.h"
#include "engine/world.h"
#include "localisation/LangManager.h"

std::string SKConst::getLangNames(std::string_view prod_name) const {
    return world_.shared<LangManager>().getLPText(textKey("IAP_N_", prod_name));
}

std::string SKConst::getLangDesc(std::string_view prod_name) const {
    return world_.shared<LangManager>().getLPText(textKey("IAP_D_", prod_name));
}

std::string DUreManager::getRateText(int max_length) {
    is_rate_show = false;
    return world_.shared<LangManager>().getRateBydMax(max_length);
}
