#pragma once
// Counts how often each stage was started, won and lost, and decides when the player is asked for a
// rating.
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/variables.h"

// What all share.
class DUreManager {
public:
    explicit DUreManager(World& world) : world_(world) {}

    // An analytics service. None is connected yet.
    std::function<void(std::string_view what, const std::vector<std::string>& values)> service;

    bool is_rate_show = false;  // the question should open now
    int init_global_param = 0;  // 1: remote parameters are ready
    bool is_maybe_fuse = false, is_fuse_ads_loaded = false;
    std::string storeAddress;  // the game's page in the store

    std::string getRateText(int max_length);
    void goToMarket();
    int loadPrefInt(std::string_view pref_name) const;
    int winsOf(int stage) const;
    void saveValToFile(const std::string& file_name, const std::string& param_name,
                       const std::string& val);
    void tookTookAds() {}
    void setDUreVungleCounter(int) {}

private:
    World& world_;
};

// What sits on "_ZezeDevo".
class DUreManager_Component final : public Component {
public:
    std::string storeAddress;
    bool is_rate_delay_go = false;  // no question any more
    bool is_close = false;          // an advertisement was closed

    EXPOSE(storeAddress)

    static std::string getLevelName(int stage_numb) {
        return "Stage " + std::to_string(stage_numb);
    }
    void setDUreStartStageEvent(int stage_number, int coins_balance, int rang_number);
    void setDUreEndStageEvent(bool stage_is_completed, int won_coins, int won_score, int distance,
                              int stage_number, int rang_number);
    void setDanForPlakatAndEp(bool stage_is_completed, int won_coins, int won_score, int distance,
                              int stage_number, int rang_num);
    void getRateWindow(int place);  // sets is_rate_show when it is time for the question
    void RateDialogPopUp();
    int increasePrefParam(std::string_view pref_param_name);

    // What analytics hears of. Numbers are the stage, the rank and the coins before a purchase.
    void setDUreIAP(std::string_view product, int coins, int rank) {
        tell("setDUreIAP", {std::string(product), text(coins), text(rank)});
    }
    void setDUreHelicopter(std::string_view helicopter, int coins, int rank) {
        tell("setDUreHelicopter", {std::string(helicopter), text(coins), text(rank)});
    }
    void setDUreLevelReached(int rank, std::string_view helicopter) {
        tell("setDUreLevelReached", {text(rank), std::string(helicopter)});
    }
    void setDUreArtUsed(int stage, int rank, int coins) { boost("Art", stage, rank, coins); }
    void setDUreAirUsed(int stage, int rank, int coins) { boost("Air", stage, rank, coins); }
    void setDUreDronesUsed(int stage, int rank, int coins) { boost("Drones", stage, rank, coins); }
    void setDUreLaserUsed(int stage, int rank, int coins) { boost("Laser", stage, rank, coins); }
    void setDUreX2Used(int stage, int rank, int coins) { boost("X2", stage, rank, coins); }
    void setDUreMagnetUsed(int stage, int rank, int coins) { boost("Magnet", stage, rank, coins); }
    void setDUreFullCointsBalance() {}
    void showAds() { tell("showAds", {}); }
    void showPush() { tell("showPush", {}); }

private:
    void wake() override;
    void tell(std::string_view what, const std::vector<std::string>& values);
    void boost(const std::string& kind, int stage, int rank, int coins) {
        tell("setDUre" + kind + "Used", {text(stage), text(rank), text(coins)});
    }
    static std::string text(int number) { return std::to_string(number); }
};
