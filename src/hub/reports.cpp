// What the hub tells analytics, and what it asks of advertising.
#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "hub/IOS_INTEGRATION.h"
#include "services/DUreManager.h"
#include "services/DUreManagerStat.h"
#include "services/SKEventListener.h"
#include "services/advertising.h"

static std::string equippedHelicopter(const LogicGraph& graph) {
    return graph.world().preferences().text("equipedHELIC", "NOTFOUND");
}

DUreManager_Component* IOS_INTEGRATION::reports() {
    return ownerOn<DUreManager_Component>(ZezeDevo);
}

void IOS_INTEGRATION::report(const std::string& signal) {
    if (signal == "setDUreHelicopter") return helicopterPause_.begin(0.2f);
    const bool boost = signal.find("dureBoostBuy_") != std::string::npos;
    if (!boost && signal != "onStageStartDURE" && signal != "FLR" && signal != "setDUreIAP") return;
    const PlayerDATA* player = graphOn<PlayerDATA>(findObject(*this, "_PlayerDATA"));
    auto* reports = this->reports();
    if (!player || !reports) return;

    if (boost) return reportBoost(signal, *player);
    if (signal == "onStageStartDURE")
        return reports->setDUreStartStageEvent(player->STAGE_NUMBER, player->COINS_BALANCE,
                                               player->RANK_CURENT);
    if (signal == "FLR")
        return reports->setDUreLevelReached(player->RANK_CURENT, equippedHelicopter(*this));
    const auto pack = std::exchange(shared<SKEventListener>().delivered, {});
    if (!pack.product.empty())
        reports->setDUreIAP(pack.product, pack.balanceBefore, player->RANK_CURENT);
}

// The first kind that the signal names counts; other boosts are not reported.
void IOS_INTEGRATION::reportBoost(const std::string& signal, const PlayerDATA& player) {
    using Reports = DUreManager_Component;
    constexpr struct {
        std::string_view kind;
        void (Reports::*report)(int stage, int rank, int coins);
    } kBoosts[] = {
        {"STELLITE", &Reports::setDUreLaserUsed}, {"AIR_STRIKE", &Reports::setDUreAirUsed},
        {"ART_STRIKE", &Reports::setDUreArtUsed}, {"DRONES", &Reports::setDUreDronesUsed},
        {"X2", &Reports::setDUreX2Used},          {"MAGNIT", &Reports::setDUreMagnetUsed},
    };
    for (const auto& [kind, report] : kBoosts)
        if (signal.find(kind) != std::string::npos)
            return (reports()->*report)(player.STAGE_NUMBER, player.RANK_CURENT,
                                        player.PLAYER_MONEY_BEFORE);
}

void IOS_INTEGRATION::reportHelicopter() {
    const PlayerDATA* player = graphOn<PlayerDATA>(findObject(*this, "_PlayerDATA"));
    if (player && reports())
        reports()->setDUreHelicopter(equippedHelicopter(*this), player->PLAYER_MONEY_BEFORE,
                                     player->RANK_CURENT);
}

// Asks for the film once it is there, but not during a flight.
void IOS_INTEGRATION::awaitAdvertisement() {
    const auto* plan = ownerOn<DUreManagerStat_Component>(ZezeDevo);
    if (!plan || !plan->is_end_stage_dan_load) return;
    if (!plan->is_show_dure_ad) return advertisementPause_.begin(0.5f);
    if (!findObject(*this, "Camera3dGUI")) showFilm();
}

void IOS_INTEGRATION::showFilm() {
    if (reports()) reports()->showAds();
}

void IOS_INTEGRATION::showPush() {
    if (reports()) reports()->showPush();
}

void IOS_INTEGRATION::showNetwork() {
    const ObjectRef made = spawnAt(*this, "_Level components", "ChartboostManager", {});
    if (auto* network = ownerOn<CharBoostEventListener>(made)) network->showAds();
}
