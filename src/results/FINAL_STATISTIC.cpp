/*
 * Leads from the flight to the results window, mostly through signals the graph sends to itself.
 * begin() starts the earnings, which "E" keeps counting; "FS" ends the stage, books what it
 * brought and sends "IW", which brings up the banner. showResults() then fills the window, and
 * openButtons() lets the player go on. The parts do the detailed work and share this object's
 * fields.
 */
#include "results/FINAL_STATISTIC.h"

#include "core/CoinFile.h"
#include "core/_PlayerDATA.h"
#include "engine/input.h"
#include "graph/library.h"
#include "results/parts.h"
#include "services/DUreManager.h"
#include "services/FlurryMain.h"
#include "services/Flurry_dataCollection.h"
#include "services/advertising.h"
#include "services/social.h"

static const GraphType<FINAL_STATISTIC> type{"FINAL_STATISTIC"};

// The parts get a reference to this object while it is still being built; the handlers below rely
// on them being there.
FINAL_STATISTIC::FINAL_STATISTIC() : parts_(std::make_unique<ResultsParts>(*this)) {
    onStart([this] { switchOff(Z_CAMERA, Depth::withDescendants); });
    onLateStart([this] { begin(); });

    onSignal("E", [this] { parts_->earnings.count(); });
    onSignal("FS", [this] { endStage(); });
    onSignal("IW", [this] { openWindow(); });
    // AdvertisingBreak::prepare() sends this one after its pause, while "SADDS" comes from
    // openButtons().
    onSignal("IAM", [this] { parts_->advertising.decide(); });
    onSignal("SADDS", [this] { parts_->advertising.show(); });
    onSignal("toMainMenu", [this] { parts_->leaving.loadMenu(); });
    onSignal("RESTART", [this] { parts_->leaving.loadStage(); });
    onKeys([this] { feelTap(); });
}
// Defined here, where results/parts.h makes ResultsParts a complete type: deleting parts_ needs
// that.
FINAL_STATISTIC::~FINAL_STATISTIC() = default;

// --- the flight

void FINAL_STATISTIC::begin() {
    shared<DUreManager>().tookTookAds();
    // References that were already set are kept; only empty ones are looked up by name.
    if (!hub) hub = findObject(*this, "_GlobalDATA");
    if (!services) services = findObject(*this, "_ZezeDevo");
    if (!FACEBOOK) FACEBOOK = findObject(*this, "_FACEBOOK");
    // Asked once, here: the answer decides later whether the offer to double the coins is shown.
    if (const auto* film = ownerOn<VungleButton>(z_x2Money)) IS_DARODU_SHOW = film->isVungleShow();
    parts_->earnings.begin();
    hidePause_.begin(1);
}

void FINAL_STATISTIC::hideWindow() {
    switchOff(z_x2Money);
    switchOff(HIDED);
}

void FINAL_STATISTIC::reward(float distance) {
    // Priced by the same factors as the flight itself, so a reward given before earnings.begin()
    // would be worth nothing.
    if (auto* data = graphOn<PlayerDATA>(profile)) data->earn(parts_->earnings.worthOf(distance));
}

// --- its end

// Told again, by a clock that runs on or a helicopter that is still hit, the end pays nothing more.
void FINAL_STATISTIC::endStage() {
    // This also makes the last count, so all that follows books final numbers.
    if (!parts_->earnings.end()) return;
    // Written after a won stage too; how it ended is told by STAGE_COMPLETE.
    write(profile, &PlayerDATA::PLAYER_DEAD, true);
    // Begun before the window opens, to give the decision time to fall before openButtons() asks
    // whether a break is due.
    if (initADDS) parts_->advertising.prepare();
    parts_->payout.book();
    bookDeeds();
    parts_->missions.book();
    reportStage();
    sendSignal(*this, "sendScoresToGC", hub);
    // Comes last, so the window finds the coins, deeds and missions already booked.
    sendSignal(*this, "IW");
}

// For the achievements, in the frame of the coins: so they reach the disk together.
void FINAL_STATISTIC::bookDeeds() {
    if (auto* data = graphOn<PlayerDATA>(profile))
        data->zTotalDistance = saturatedSum(data->zTotalDistance, toInt(data->DISTANCE_CURENT));
    // Sent after the distance was added, so the achievements are judged with this flight included.
    sendSignal(*this, "setAchives_game", hub);
}

void FINAL_STATISTIC::reportStage() {
    const auto* data = graphOn<PlayerDATA>(profile);
    if (!data) return;
    const bool won = data->STAGE_COMPLETE;
    // A stage with a total of 5000 that is lost at 3200 reports 3200; won, it reports 5000
    // wherever the helicopter was.
    const int distance = toInt(won ? data->DISTANCE_TOTAL : data->DISTANCE_CURENT);
    if (auto* counts = ownerOn<DUreManager_Component>(services)) {
        const int score = parts_->earnings.score();
        counts->setDUreEndStageEvent(won, data->EARNED_MONEY, score, distance, data->STAGE_NUMBER,
                                     data->RANK_CURENT);
        counts->setDanForPlakatAndEp(won, data->EARNED_MONEY, score, distance, data->STAGE_NUMBER,
                                     data->RANK_CURENT);
    }
    // This is the whole score of the profile, while the reports above get only what this flight
    // added.
    if (auto* scores = ownerOn<FbScore>(FACEBOOK)) scores->setScoreToFBWithVal(data->SCORES);
}

int FINAL_STATISTIC::reportedStage() const { return read(hub, &Flurry_dataCollection::s_n); }

// --- the window

void FINAL_STATISTIC::openWindow() {
    // Read from the profile here and again in showResults(), so it must not change in between, or
    // banner and picture would tell different ends.
    const bool won = read(profile, &PlayerDATA::STAGE_COMPLETE);
    parts_->stage.disarm();
    parts_->picture.prepare(won);
    shared<FlurryMain>().GameFinish(reportedStage(), won);
    parts_->banner.show(won);
}

void FINAL_STATISTIC::showResults() {
    parts_->stage.hide();
    parts_->banner.fade();
    switchOn(HIDED);
    switchOn(Z_CAMERA);
    parts_->missions.hideTicks();
    parts_->picture.show(read(profile, &PlayerDATA::STAGE_COMPLETE));
    // Without a film there is nothing to offer. DoubledCoins::offer() goes by the same flag, so it
    // doesn't bring the button back.
    if (!IS_DARODU_SHOW) switchOff(z_x2Money, Depth::withDescendants);
    parts_->payout.show();
    sendSignal(*this, "CNC", profile);
    parts_->film.offer();
}

void FINAL_STATISTIC::openButtons() {
    parts_->film.pay();  // an earlier one
    parts_->buttons.comeIn();
    // False also when decide() never ran, as without internet or with initADDS off; then the
    // player goes straight to the buttons.
    if (parts_->advertising.due()) sendSignal(*this, "SADDS");
    takesTaps = true;
    parts_->doubled.offer();
    parts_->wayOn.show();
    sendSignal(*this, "getRateWindow3", hub);
}

void FINAL_STATISTIC::feelTap() {
    // While coins or missions are still being shown a tap only hastens them, and no button feels
    // it.
    if (parts_->payout.running() || parts_->missions.running())
        hasten();
    else
        parts_->buttons.feel();
}

// A tap shows all at once. The finger that steered until now may still lie there.
void FINAL_STATISTIC::hasten() {
    if (input().cameDown(key::pointer)) touched_ = true;
    // A release counts only if the finger also came down since this began. One that lay there
    // before finds touched_ false and is ignored; a full tap clears the mark, so the next needs
    // its own press.
    if (!input().wasReleased(key::pointer) || !std::exchange(touched_, false)) return;
    // Once the missions run the payout is left alone; they are told to hurry in either case.
    if (!parts_->missions.running()) parts_->payout.finish();
    parts_->missions.hasten();
}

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
    // Bound by hand because its outside name differs from that of the member; the lists around it
    // take the names as they are.
    values("_FACEBOOK", &Results::FACEBOOK);
    values.all<&Results::Z_internet_error, &Results::s_win, &Results::s_lose, &Results::s_WL_delay,
               &Results::MONEY_ONSTATISTIC_START, &Results::HIDED, &Results::IS_DARODU_SHOW,
               &Results::z_x2Money, &Results::ADD_LOAD_TRIGGER, &Results::ShareEverPlay_screenshot,
               &Results::ShareEverPlay_obj, &Results::ShareEverPlay_CoinsText,
               &Results::z_MONEY_TOTAL, &Results::z_MONEY_EARNED, &Results::epHide,
               &Results::s_finishCount, &Results::STAGE_LOSE_incheck, &Results::STAGE_WIN_inchek>();
}
