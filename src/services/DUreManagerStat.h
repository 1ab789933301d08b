#pragma once
// The remote configuration: integer settings by key, with what it decides about advertising,
// prices and the reward for a shared video.
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Announcement.h"
#include "core/Dictionary.h"
#include "engine/variables.h"

// What a configuration service delivers, by DUreManagerStat::received. Keys that it lacks keep
// their built-in values.
struct InstFuse {
    Dictionary<int> fuse_data;
    void loadDanFromServer() {}
};

// What all share.
class DUreManagerStat {
public:
    explicit DUreManagerStat(World& world) : world_(world) {}

    // --- the service's answer: what comes too late for this start holds from the next one on
    void received(const Dictionary<int>& settings);

    // --- the configuration as kept from the last run, read once at start-up
    Dictionary<int> dict_config_static;
    void getStaticDicGlobal();
    std::optional<Dictionary<int>> getDicStatFromPreferensGlobal() const;  // nothing when damaged
    void keep(const Dictionary<int>& data);

    int getValRecFrmGlobal(std::string_view key) const { return dict_config_static.get(key); }
    int returnTrueRateFromDic(std::string_view name) const;
    int getRatePlace() const { return returnTrueRateFromDic("RATE_PLACE"); }
    int getRateWin() const { return returnTrueRateFromDic("RATE_WINS"); }
    int getRateTime() const { return returnTrueRateFromDic("RATE_TIME"); }
    bool isRangHelicRegim() const { return getValRecFrmGlobal("IS_HELI_LOCK") == 1; }
    int getAdColVsVungle() const { return getValRecFrmGlobal("ADS_SDK_X2BUTTON"); }
    static const char* getFuseIsNewIapsName() { return "IS_NEW_IAPS"; }
    static const char* getFuseMagnetCloseName() { return "IS_CLOSE_MAGNET"; }

    std::vector<int> helic_prices;
    int init_helic_param = 0;           // 1: the prices are there
    std::vector<int> getHelicPrices();  // as many as there are settings

    // --- advertising and the shared video
    int game_count = 0;               // games decided in this session
    bool is_show_coins_ep = false;    // this flight earns coins for its film, once that is shared
    bool is_give_present_ep = false;  // it was: the results pay
    int val_coins_ep = 1000;          // so many
    static constexpr const char* kFilmsShared = "FILM_SHARED";  // preference: to be paid for
    int getAppSession() const;
    void setDistanceForEp(int distance);

    // --- the poster for another game
    bool is_plakat_show = false;
    std::string posterAddress;            // of the promoted game's store page
    Announcement<int, int> onsendPCRDan;  // 1 opened or 0 closed, stage
    void openPlakat(int stage);
    void closePlakat(int stage) { onsendPCRDan.raise(0, stage); }

private:
    World& world_;
    Dictionary<int> forNextStart_;
};

// What sits on "_ZezeDevo": the configuration in use, and the decision about the ad after a game.
class DUreManagerStat_Component final : public Component {
public:
    std::string posterAddress;

    Dictionary<int> dict_config;
    bool is_end_stage_dan_load = true;  // the decision is there
    bool is_show_play_haven_ad = false;
    bool is_show_charboost_ad = false;
    bool is_show_dure_ad = false;

    EXPOSE(posterAddress)

    void initDicStatGlobal();  // at start-up
    void initDicStat();        // later, and at each end of a stage
    void initBoolParametrs();
    Dictionary<int> getDicStatFromServer();
    void getDicStatStandart();
    void saveDicStatToPreferens(const Dictionary<int>& data);
    std::optional<Dictionary<int>> getDicStatFromPreferens();
    void setEPParametrs();
    int getDicVal(std::string_view key) const { return dict_config.get(key); }
    bool isSalesAvaible();
    void startSalesBaner(int stage);  // a helicopter may be on sale from that stage on

    void showCarboosPlayhavenAds();
    bool calculateAds(int session, int game, std::string_view spot, std::string_view start,
                      std::string_view frequency) const;

private:
    void wake() override;
};
