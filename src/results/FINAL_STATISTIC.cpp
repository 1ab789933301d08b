#include "results/FINAL_STATISTIC.h"

#include "core/_PlayerDATA.h"
#include "engine/visuals/widgets.h"
#include "graph/library.h"
#include "services/DUreManager.h"
#include "services/Flurry_dataCollection.h"
#include "services/advertising.h"

static const GraphType<FINAL_STATISTIC> type{"FINAL_STATISTIC"};

FINAL_STATISTIC::FINAL_STATISTIC()
    : scoreCount_(*this, {.bound = [this](int counted) { showScore(counted); },
                          .finished = [this] { counted_.begin(own(), s_finishCount); }}),
      coinCount_(*this, {.bound = [this](int left) { toCome_.leave(left); },
                         .finished =
                             [this] {
                                 spawnAt(*this, "RESULTS", "COINS ARRIVE",
                                         positionOf(z_MONEY_TOTAL));
                                 afterCount_.begin(1.5f);
                                 missions_ = finishedMissions();
                                 tickMission();
                             }}),
      bannerFade_(*this, {.bound = [this](float alpha) { fadeBanner(alpha); },
                          .finished = [this] { destroy(STAGE_END); }}),
      advertising_(*this, services_, ADD_LOAD_TRIGGER,
                   [this] { sendSignal(*this, playsAgain_ ? "RESTART" : "toMainMenu"); }),
      bonusCount_(*this, {.bound = [this](int counted) { showBonus(counted); },
                          .finished = [this] { endBonus(); }}) {
    onStart([this] { switchOff(Z_CAMERA, Depth::withDescendants); });
    onLateStart([this] { begin(); });

    onSignal("E", [this] { countEarnings(); });
    onSignal("FS", [this] { endStage(); });
    onSignal("IAM", [this] { advertising_.decide(); });
    onSignal("IW", [this] { openWindow(); });
    onSignal("SADDS", [this] { advertising_.show(); });
    onSignal("toMainMenu", [this] { loadMenu(); });
    onSignal("RESTART", [this] { restart(); });
    onKeys([this] { feelTap(); });
}

void FINAL_STATISTIC::begin() {
    shared<DUreManager>().tookTookAds();
    MONEY_ONLEVEL_START = purse_.balance();
    SCORES_ONLEVEL_START = world().preferences().integer("SCORES");
    write(z_SCORES_TOTAL, &Label::text, toText(SCORES_ONLEVEL_START));

    stageFactor_ = ofThisStage(read(profile_, &PlayerDATA::DISTANCE_STAGE_COEF));
    distanceFactor_ = ofThisStage(read(profile_, &PlayerDATA::DISTANCE_CURENT_MULTIPLYERS));
    if (!hub_) hub_ = findObject(*this, "_GlobalDATA");
    if (!services_) services_ = findObject(*this, "_ZezeDevo");
    if (!FACEBOOK) FACEBOOK = findObject(*this, "_FACEBOOK");
    if (const auto* film = ownerOn<VungleButton>(z_x2Money)) IS_DARODU_SHOW = film->isVungleShow();
    sendSignal(*this, "E");
    hidePause_.begin(1);
}

float FINAL_STATISTIC::ofThisStage(const std::vector<float>& factors) const {
    return entry(*this, factors, read(profile_, &PlayerDATA::STAGE_NUMBER));
}

void FINAL_STATISTIC::hideButtons() {
    switchOff(z_x2Money);
    switchOff(HIDED);
}

int FINAL_STATISTIC::reportedStage() const { return read(hub_, &Flurry_dataCollection::s_n); }

void FINAL_STATISTIC::expose(Exposed<FINAL_STATISTIC>& values) {
    using Results = FINAL_STATISTIC;
    values.all<&Results::DISTANCE_LUT, &Results::DISTANCE_COEF, &Results::MONEY_ONLEVEL_START,
               &Results::KILLED_LUT, &Results::UNITS_COEF, &Results::STARS_LUT, &Results::Z_CAMERA,
               &Results::SCORES_ONLEVEL_START, &Results::z_SCORES_EARNED, &Results::z_SCORES_TOTAL,
               &Results::Z_Chalanges, &Results::Z_TO_MAP, &Results::Z_TO_HANGAR,
               &Results::Z_QUICK_START, &Results::LIST_SIZE, &Results::z_RaitingTable,
               &Results::initADDS, &Results::STAGE_END_CONT, &Results::STAGE_LOSE,
               &Results::STAGE_WIN, &Results::STAGE_WIN_PANEL, &Results::STAGE_LOSE_PANEL,
               &Results::STAGE_END, &Results::fb_login_BUTTON>();
    values("_FACEBOOK", &Results::FACEBOOK);
    values.all<&Results::Z_internet_error, &Results::s_win, &Results::s_lose, &Results::s_WL_delay,
               &Results::MONEY_ONSTATISTIC_START, &Results::HIDED, &Results::IS_DARODU_SHOW,
               &Results::z_x2Money, &Results::ADD_LOAD_TRIGGER, &Results::ShareEverPlay_screenshot,
               &Results::ShareEverPlay_obj, &Results::ShareEverPlay_CoinsText,
               &Results::z_MONEY_TOTAL, &Results::z_MONEY_EARNED, &Results::epHide,
               &Results::s_finishCount, &Results::STAGE_LOSE_incheck, &Results::STAGE_WIN_inchek>();
}
