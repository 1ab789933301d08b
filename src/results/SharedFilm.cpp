#include "results/SharedFilm.h"

#include <algorithm>

#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "services/DUreManagerStat.h"
#include "services/EverplayS.h"

void SharedFilm::offer() {
    if (!results_.world().preferences().flag("RECORD")) return;
    auto& film = results_.world().shared<EverplayS>();
    film.stopRecord();
    // As the leaderboard has heard it: what falls after the end doesn't count.
    film.setMeta(wrapAdd(results_.SCORES_ONLEVEL_START, earnings_.score()),
                 read(results_.profile, &PlayerDATA::STAGE_NUMBER));
    if (film.service) switchOn(results_.ShareEverPlay_obj, Depth::withDescendants);
}

void SharedFilm::share() {
    if (sharing_) return;
    auto& film = results_.world().shared<EverplayS>();
    film.is_window_evp_close = false;  // it may close at once
    film.showRecordWindow();
    sharing_ = true;
    awaitClose();
}

void SharedFilm::awaitClose() {
    if (!results_.world().shared<EverplayS>().is_window_evp_close) return pause_.begin(0.1f);
    sharing_ = false;
    pay();
}

// A film can take longer to arrive than its window is open: then the next results pay for it, also
// after a new start of the game.
void SharedFilm::pay() {
    auto& configuration = results_.world().shared<DUreManagerStat>();
    const bool due = std::exchange(configuration.is_give_present_ep, false);
    Preferences& kept = results_.world().preferences();
    const int films = std::max(kept.integer(DUreManagerStat::kFilmsShared), due ? 1 : 0);
    if (films == 0) return;
    kept.remove(DUreManagerStat::kFilmsShared);
    purse_.earn(films * configuration.val_coins_ep);
}
