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
      coinCount_(*this, {.bound = [this](int counted) { showCoins(counted); },
                         .finished = [this] { addDistance(); }}),
      bannerFade_(*this, {.bound = [this](float alpha) { fadeBanner(alpha); },
                          .finished = [this] { destroy(STAGE_END); }}),
      advertising_(*this, services_, ADD_LOAD_TRIGGER,
                   [this] { sendSignal(*this, playsAgain_ ? "RESTART" : "toMainMenu"); }),
      bonusCount_(*this, {.bound = [this](int counted) { showCoins(counted); },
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
    write(z_MONEY_TOTAL, &Label::text, coinText(MONEY_ONLEVEL_START));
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
    values("DISTANCE_LUT", &Results::DISTANCE_LUT);
    values("DISTANCE_COEF", &Results::DISTANCE_COEF);
    values("MONEY_ONLEVEL_START", &Results::MONEY_ONLEVEL_START);
    values("KILLED_LUT", &Results::KILLED_LUT);
    values("UNITS_COEF", &Results::UNITS_COEF);
    values("STARS_LUT", &Results::STARS_LUT);
    values("Z_CAMERA", &Results::Z_CAMERA);
    values("SCORES_ONLEVEL_START", &Results::SCORES_ONLEVEL_START);
    values("z_SCORES_EARNED", &Results::z_SCORES_EARNED);
    values("z_SCORES_TOTAL", &Results::z_SCORES_TOTAL);
    values("Z_Chalanges", &Results::Z_Chalanges);
    values("Z_TO_MAP", &Results::Z_TO_MAP);
    values("Z_TO_HANGAR", &Results::Z_TO_HANGAR);
    values("Z_QUICK_START", &Results::Z_QUICK_START);
    values("LIST_SIZE", &Results::LIST_SIZE);
    values("z_RaitingTable", &Results::z_RaitingTable);
    values("initADDS", &Results::initADDS);
    values("STAGE_END_CONT", &Results::STAGE_END_CONT);
    values("STAGE_LOSE", &Results::STAGE_LOSE);
    values("STAGE_WIN", &Results::STAGE_WIN);
    values("STAGE_WIN_PANEL", &Results::STAGE_WIN_PANEL);
    values("STAGE_LOSE_PANEL", &Results::STAGE_LOSE_PANEL);
    values("STAGE_END", &Results::STAGE_END);
    values("fb_login_BUTTON", &Results::fb_login_BUTTON);
    values("_FACEBOOK", &Results::FACEBOOK);
    values("Z_internet_error", &Results::Z_internet_error);
    values("s_win", &Results::s_win);
    values("s_lose", &Results::s_lose);
    values("s_WL_delay", &Results::s_WL_delay);
    values("MONEY_ONSTATISTIC_START", &Results::MONEY_ONSTATISTIC_START);
    values("HIDED", &Results::HIDED);
    values("IS_DARODU_SHOW", &Results::IS_DARODU_SHOW);
    values("z_x2Money", &Results::z_x2Money);
    values("ADD_LOAD_TRIGGER", &Results::ADD_LOAD_TRIGGER);
    values("ShareEverPlay_screenshot", &Results::ShareEverPlay_screenshot);
    values("ShareEverPlay_obj", &Results::ShareEverPlay_obj);
    values("ShareEverPlay_CoinsText", &Results::ShareEverPlay_CoinsText);
    values("z_MONEY_TOTAL", &Results::z_MONEY_TOTAL);
    values("z_MONEY_EARNED", &Results::z_MONEY_EARNED);
    values("epHide", &Results::epHide);
    values("s_finishCount", &Results::s_finishCount);
    values("STAGE_LOSE_incheck", &Results::STAGE_LOSE_incheck);
    values("STAGE_WIN_inchek", &Results::STAGE_WIN_inchek);
}
