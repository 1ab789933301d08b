#include "boosts/Bonuses.h"

#include "core/_PlayerDATA.h"
#include "graph/library.h"
#include "player/PlayerControls.h"
#include "results/FINAL_STATISTIC.h"

static const GraphType<Bonuses> type{"Bonuses"};

constexpr float kWayForStar = 25;  // brings as many coins as a star

Bonuses::Bonuses() {
    onStart([this] { appear(); });
    onContact({.begins = [this](ObjectRef by) { touched(by); }});
}

void Bonuses::appear() {
    if (auto* profile = graphOn<PlayerDATA>(profile_); profile && COUNT_COINS)
        profile->STARS_TOTAL = wrapAdd(profile->STARS_TOTAL, Points);
    if (read(master(), &PlayerControls::IS_MAGNIT_ACTIVE))
        switchComponent(own(), "COME_TO_ME_Component", true);
}

void Bonuses::count() {
    auto* profile = graphOn<PlayerDATA>(profile_);
    if (!profile) return;
    profile->STARS_COLLECTED = wrapAdd(profile->STARS_COLLECTED, Points);
    if (auto* flight = graphOn<FINAL_STATISTIC>(profile->Z_MissionStatistic))
        flight->reward(kWayForStar * static_cast<float>(Points));
}

void Bonuses::touched(ObjectRef by) {
    setLayer(own(), layer::hidden, Depth::withDescendants);
    destroy(own(), 1);
    if (hasTag(by, "deactivate")) return;
    sound_.begin(master(), SOUND, SOUND_VOLUME);
    if (!fake) count();
    emitOne(glow_, positionOf(own()), 50, 0.3f);
}
