#pragma once
// Counts how often each stage was started, won and lost, and decides when the player is asked for a
// rating.
#include <string>
#include <string_view>

#include "engine/variables.h"

// What all share.
class DUreManager {
public:
    explicit DUreManager(World& world) : world_(world) {}

    bool is_rate_show = false;  // the question should open now
    int init_global_param = 0;  // 1: remote parameters are ready
    bool is_maybe_fuse = false, is_fuse_ads_loaded = false;
    std::string storeAddress;  // the game's page in the store

    std::string getRateText(int max_length);
    void goToMarket();
    int loadPrefInt(std::string_view pref_name) const;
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

    static void expose(Exposed<DUreManager_Component>& values);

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

    // For services that nobody serves yet.
    void setDUreIAP(std::string_view, int, int) {}  // product, coins, rank
    void setDUreHelicopter(std::string_view, int, int) {}
    void setDUreArtUsed(int, int, int) {}  // stage, rank, coins
    void setDUreAirUsed(int, int, int) {}
    void setDUreDronesUsed(int, int, int) {}
    void setDUreLaserUsed(int, int, int) {}
    void setDUreX2Used(int, int, int) {}
    void setDUreMagnetUsed(int, int, int) {}
    void setDUreLevelReached(int, std::string_view) {}  // rank, helicopter
    void setDUreFullCointsBalance() {}
    void showAds() {}
    void showPush() {}

private:
    void wake() override;
};
