#include "services/FlurryMain.h"

#include "engine/preferences.h"
#include "engine/world.h"
#include "services/SKConst.h"

using Text = std::string_view;

int FlurryMain::getRankInt() const { return world_.preferences().integer("PLAYER_LEVEL"); }
int FlurryMain::getMoneyInt() const { return world_.shared<SKConst>().loadMoneyCript(); }

// --- sending

void FlurryMain::sendToFl(Text event, const Values& values, Text category) const {
    if (service) service(event, values, category);
}

void FlurryMain::sendToFlWithDop(Text event, Text key, Text value, Values values,
                                 Text category) const {
    values.set(key, std::string(value));
    sendToFl(event, values, category);
}

void FlurryMain::wpToFlInt(Text category, Text event, Text label, int value) const {
    sendToFl(event, {{std::string(label), std::to_string(value)}}, category);
}

void FlurryMain::wpToFlStr(Text category, Text event, Text label) const {
    sendToFl(event, {{std::string(label), ""}}, category);
}

void FlurryMain::report(Text event, const Pairs& pairs, Text category) const {
    if (!service) return;
    Values values;
    for (const auto& [key, value] : pairs) values.set(key, value.text);
    sendToFl(event, values, category);
}

void FlurryMain::reportWithPlayer(Text event, Pairs pairs, Text category) const {
    if (!service) return;
    pairs.emplace_back("coins", getMoneyInt());
    pairs.emplace_back("rank", getRankInt());
    report(event, pairs, category);
}

// --- store and menu

void FlurryMain::OpenIAPWindow(int s_nn) const { report("OpenIAPWindow", {{"curlocation", s_nn}}); }
void FlurryMain::GCTap(int s_nn) const { report("GameCenterTap", {{"curlocation", s_nn}}); }
void FlurryMain::ShopTap(int s_nn) const { report("ShopTap", {{"curlocation", s_nn}}); }
void FlurryMain::BuyIAP(Text IAPid) const { report("BuyIAP", {{"IAPid", IAPid}}, ""); }
void FlurryMain::RestoreTap() const { reportWithPlayer("RestoreTap", {}); }
void FlurryMain::ConfigTap(int s_n) const { reportWithPlayer("ConfigTap", {{"gamestage", s_n}}); }
void FlurryMain::ConfigControlChooseTap(int s_n, int) const {
    reportWithPlayer("ConfigControlChooseTap", {{"gamestage", s_n}});
}
void FlurryMain::MapTap(int s_n) const { reportWithPlayer("MMenuMapTap", {{"gamestage", s_n}}); }
void FlurryMain::ImageTap(int s_n) const {
    reportWithPlayer("MMenuScrollMapTap", {{"gamestage", s_n}});
}
void FlurryMain::AngarTap(int s_nn) const { report("AngarTap", {{"gamestage", s_nn}}); }
void FlurryMain::BrifTap(int s_n) const { reportWithPlayer("MMenuBrifTap", {{"gamestage", s_n}}); }
void FlurryMain::BrifMiniMisSkip(int s_n, Text) const {
    reportWithPlayer("MMenuBrifMiniMisSkip", {{"gamestage", s_n}});
}
void FlurryMain::BoostUpgradeTap(int s_nn) const {
    report("BoostUpgradeTap", {{"curlocation", s_nn}});
}
void FlurryMain::BoostUpgradeProdTap(int s_n, Text, int to_level) const {
    reportWithPlayer("BoostUpgradeProdTap", {{"gamestage", s_n}, {"to_level", to_level}});
}

// --- hangar

void FlurryMain::HelicBuy(int s_n, Text helic_name) const {
    reportWithPlayer("HelicBuy", {{"gamestage", s_n}, {"helic_name", helic_name}}, kOther);
}
void FlurryMain::HelicToMapTap(int s_n) const { report("HelicToMapTap", {{"gamestage", s_n}}); }
void FlurryMain::HelicToPlay(int s_n) const { report("HelicToPlay", {{"gamestage", s_n}}); }
void FlurryMain::HelicToUpgrade(int s_n) const { report("HelicToUpgrade", {{"gamestage", s_n}}); }
void FlurryMain::HelicBuyArmor(int s_n, Text) const {
    reportWithPlayer("HelicBuyArmor", {{"gamestage", s_n}});
}
void FlurryMain::HelicUpgradeArmor(int s_n, Text armor_name, int to_level_number) const {
    reportWithPlayer(
        "HelicUpgradeArmor",
        {{"gamestage", s_n}, {"armor_name", armor_name}, {"to_lever_numb", to_level_number}},
        kOther);
}
void FlurryMain::HelicChangeArmor(int s_n, Text armor_choose) const {
    reportWithPlayer("HelicChangeArmor", {{"gamestage", s_n}, {"armor_choose", armor_choose}},
                     kOther);
}

// --- in a stage and after it

void FlurryMain::GamePlayBoostChoose(int s_n, Text h_m, Text boost_name) const {
    reportWithPlayer("GamePlayBoostChoose",
                     {{"gamestage", s_n}, {"helic_name", h_m}, {"boost_name", boost_name}}, kOther);
}
void FlurryMain::GamePlayReview(int s_n, Text h_m, int num_poputka) const {
    reportWithPlayer("GamePlayReview",
                     {{"gamestage", s_n}, {"helic_name", h_m}, {"num_poputka", num_poputka}},
                     kOther);
}
void FlurryMain::GamePlayConfigControlChoose(int s_n, int) const {
    reportWithPlayer("GamePlayConfigControlChoose", {{"gamestage", s_n}});
}
void FlurryMain::GameFinish(int s_n, int) const {
    reportWithPlayer("GameFinish", {{"gamestage", s_n}});
}
void FlurryMain::GamePlayBoostUse(int s_n, Text h_m, Text boost_name, int num_kletka) const {
    reportWithPlayer("GamePlayBoostUse",
                     {{"gamestage", s_n},
                      {"helic_name", h_m},
                      {"boost_name", boost_name},
                      {"num_kletka", num_kletka}},
                     kOther);
}
void FlurryMain::FinalChToMapTap(int s_n) const { report("FinalChToMapTap", {{"gamestage", s_n}}); }
void FlurryMain::FinalChToPlay(int s_n) const { report("FinalChToPlay", {{"gamestage", s_n}}); }
void FlurryMain::FinalChToAngar(int s_n) const { report("FinalChToAngar", {{"gamestage", s_n}}); }
void FlurryMain::FinalChBrifMiniMisSkip(int s_n, Text mini_mis_name) const {
    reportWithPlayer("FinalChMenuBrifMiniMisSkip",
                     {{"gamestage", s_n}, {"min_mis_name", mini_mis_name}}, kOther);
}
