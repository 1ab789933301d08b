/*
 * Chooses and shows one piece of advertising after a stage. prepare() starts the plan and sends
 * "IAM" a moment later, on which decide() settles whether anything is due; show() then puts up a
 * poster or a film. The poster and the films behind the curtain are polled by await methods that
 * call themselves again through a Delay, and over_ follows when they end.
 */
#include "results/AdvertisingBreak.h"

#include "graph/library.h"
#include "results/MD_comersial.h"
#include "services/CheckInternet.h"
#include "services/DUreManager.h"
#include "services/DUreManagerStat.h"
#include "services/advertising.h"

AdvertisingBreak::AdvertisingBreak(LogicGraph& graph, const ObjectRef& services,
                                   const ObjectRef& curtain, Action over)
    : graph_(graph),
      services_(services),
      curtain_(curtain),
      over_(std::move(over)),
      decisionPause_(graph, [this] { sendSignal(graph_, "IAM"); }),
      posterPause_(graph, [this] { awaitPoster(); }),
      servicePause_(graph, [this] { awaitService(); }),
      networkPause_(graph, [this] { awaitSecondNetwork(); }) {}

void AdvertisingBreak::prepare() {
    // Without internet no "IAM" is sent from here, and due_ keeps its false.
    if (!graph_.world().shared<CheckInternet>().is_internet_connect) return;
    if (auto* plan = ownerOn<DUreManagerStat_Component>(services_)) {
        plan->initDicStat();
        plan->showCarboosPlayhavenAds();
    }
    decisionPause_.begin(0.4f);
}

void AdvertisingBreak::decide() {
    const auto* plan = ownerOn<DUreManagerStat_Component>(services_);
    if (!plan || !plan->is_end_stage_dan_load) return;
    if (plan->is_show_dure_ad) {
        due_ = true;
    } else if (plan->is_show_play_haven_ad) {
        firstNetwork_ = findObject(graph_, "PlayHaven");
        // Due only if the network's object is in the scene; show() uses the reference found here.
        due_ = static_cast<bool>(firstNetwork_);
    } else {
        due_ =
            plan->is_show_charboost_ad || graph_.world().shared<DUreManagerStat>().is_plakat_show;
    }
}

void AdvertisingBreak::show() {
    const auto* plan = ownerOn<DUreManagerStat_Component>(services_);
    if (!plan || !plan->is_end_stage_dan_load) return sendSignal(graph_, "toMainMenu");
    // The poster goes before any film the plan allows.
    if (graph_.world().shared<DUreManagerStat>().is_plakat_show) {
        poster_ =
            spawnAt(graph_, "GUI", "MD_Comersial", {0, 10000, 0}, {}, {}, "PlayHaven_content");
        awaitPoster();
    } else if (plan->is_show_dure_ad) {
        showService();
    } else if (plan->is_show_play_haven_ad) {  // nobody waits for it: the results lead on
        if (auto* network = ownerOn<PlayHavenEventListener>(firstNetwork_)) network->showAds();
    } else if (plan->is_show_charboost_ad) {
        showSecondNetwork();
    } else {
        sendSignal(graph_, "toMainMenu");
    }
}

void AdvertisingBreak::awaitPoster() {
    // No poster counts as a closed one, so a spawn that gave nothing can't hold up the results.
    if (!poster_ || read(poster_, &MD_comersial::MDPlakatClosed))
        over_();
    else
        posterPause_.begin(0.1f);
}

void AdvertisingBreak::cover() {
    switchOn(curtain_, Depth::withDescendants);
    // Starts the time limit that both film waits ask for, so a film that never reports its end
    // doesn't keep the player behind the curtain.
    patience_.begin(graph_.world().clock);
}

void AdvertisingBreak::showService() {
    cover();
    // Has to come before awaitService(), which asks at once and would take an old true for the end
    // of this film.
    write(services_, &DUreManager_Component::is_close, false);  // of an earlier film
    if (auto* service = ownerOn<DUreManager_Component>(services_)) service->showAds();
    awaitService();
}

void AdvertisingBreak::awaitService() {
    if (!read(services_, &DUreManager_Component::is_close) && patience_.lasts())
        return servicePause_.begin(0.5f);
    write(services_, &DUreManager_Component::is_close, false);
    filmOver();
}

void AdvertisingBreak::showSecondNetwork() {
    cover();
    secondNetwork_ = spawnAt(graph_, "_Level components", "ChartboostManager", {});
    if (auto* network = ownerOn<CharBoostEventListener>(secondNetwork_)) network->showAds();
    awaitSecondNetwork();
}

void AdvertisingBreak::awaitSecondNetwork() {
    // The wait ends when the object is gone, the film is closed or patience is over, whichever
    // comes first; it is asked again every half second.
    if (secondNetwork_ && !read(secondNetwork_, &CharBoostEventListener::is_close) &&
        patience_.lasts())
        return networkPause_.begin(0.5f);
    destroy(secondNetwork_);
    filmOver();
}

void AdvertisingBreak::filmOver() {
    // The curtain goes last, so it still covers the screen while over_ runs.
    over_();
    switchOff(curtain_, Depth::withDescendants);
}
