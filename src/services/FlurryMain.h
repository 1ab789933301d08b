#pragma once
// Tells an analytics service what the player taps and buys. Without a service nothing is gathered.
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Dictionary.h"

class World;

class FlurryMain {
public:
    using Values = Dictionary<std::string>;
    using Service = std::function<void(std::string_view event, const Values& values,
                                       std::string_view category)>;

    explicit FlurryMain(World& world) : world_(world) {}

    Service service;
    std::string FLURRY_API;  // the service's key

    int getRankInt() const;
    std::string getRank() const { return std::to_string(getRankInt()); }
    int getMoneyInt() const;
    std::string getMoney() const { return std::to_string(getMoneyInt()); }

    void sendToFl(std::string_view event, const Values& values, std::string_view category) const;
    void sendToFlWithDop(std::string_view event, std::string_view key, std::string_view value,
                         Values values, std::string_view category) const;
    void wpToFlInt(std::string_view category, std::string_view event, std::string_view label,
                   int value) const;
    void wpToFlStr(std::string_view category, std::string_view event, std::string_view label) const;

    // s_n is the stage being played, s_nn the place in the menu.
    void OpenIAPWindow(int s_nn) const;
    void GCTap(int s_nn) const;
    void ShopTap(int s_nn) const;
    void BuyIAP(std::string_view IAPid) const;
    void RestoreTap() const;
    void ConfigTap(int s_n) const;
    void ConfigControlChooseTap(int s_n, int number_but) const;
    void MapTap(int s_n) const;
    void ImageTap(int s_n) const;
    void AngarTap(int s_nn) const;
    void BrifTap(int s_n) const;
    void BrifMiniMisSkip(int s_n, std::string_view mini_mis_name) const;
    void BoostUpgradeTap(int s_nn) const;
    void BoostUpgradeProdTap(int s_n, std::string_view boost_name, int to_level) const;
    void HelicBuy(int s_n, std::string_view helic_name) const;
    void HelicToMapTap(int s_n) const;
    void HelicToPlay(int s_n) const;
    void HelicToUpgrade(int s_n) const;
    void HelicBuyArmor(int s_n, std::string_view armor_name) const;
    void HelicUpgradeArmor(int s_n, std::string_view armor_name, int to_level_number) const;
    void HelicChangeArmor(int s_n, std::string_view armor_choose) const;
    void GamePlayBoostChoose(int s_n, std::string_view h_m, std::string_view boost_name) const;
    void GamePlayReview(int s_n, std::string_view h_m, int num_poputka) const;
    void GamePlayConfigControlChoose(int s_n, int number_but) const;
    void GameFinish(int s_n, int success) const;
    void GamePlayBoostUse(int s_n, std::string_view h_m, std::string_view boost_name,
                          int num_kletka) const;
    void FinalChToMapTap(int s_n) const;
    void FinalChToPlay(int s_n) const;
    void FinalChToAngar(int s_n) const;
    void FinalChBrifMiniMisSkip(int s_n, std::string_view mini_mis_name) const;

private:
    struct Value {
        Value(int number) : text(std::to_string(number)) {}
        Value(std::string_view text) : text(text) {}
        std::string text;
    };
    using Pairs = std::vector<std::pair<const char*, Value>>;

    void report(std::string_view event, const Pairs& pairs,
                std::string_view category = kMain) const;
    void reportWithPlayer(std::string_view event, Pairs pairs,
                          std::string_view category = kMain) const;  // coins and rank added

    static constexpr std::string_view kMain = "main_category", kOther = "Buf";
    World& world_;
};
